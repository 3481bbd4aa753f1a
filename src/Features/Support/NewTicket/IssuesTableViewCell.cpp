#include "Features/Support/NewTicket/IssuesTableViewCell.h"

static const Registered<IssuesTableViewCell> registered;
