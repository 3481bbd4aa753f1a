#pragma once

#include "Platform/Foundation/JSON.h"

// A bill: what the look-up finds, and what the list of saved bills holds.
struct ResponseMyBill {
    // One billing period.
    struct BillingList {
        std::optional<QString> fromDate;
        std::optional<QString> toDate;
        std::optional<qint64> amount;
        std::optional<qint64> numberOfMonth;

        static void fields(auto& json, auto& period) {
            json("fromDate", period.fromDate);
            json("toDate", period.toDate);
            json("amount", period.amount);
            json("numberOfMonth", period.numberOfMonth);
        }
    };

    // One package on offer for a renewable bill.
    struct PackageList {
        std::optional<QString> packageID;
        std::optional<qint64> numberOfMonth;
        std::optional<qint64> amount;
        std::optional<qint64> promoMonth;
        std::optional<QString> promoDesc;
        bool isSelected = false;

        static void fields(auto& json, auto& package) {
            json("packageId", package.packageID);
            json("numberOfMonth", package.numberOfMonth);
            json("amount", package.amount);
            json("promoMonth", package.promoMonth);
            json("promoDesc", package.promoDesc);
        }
    };

    std::optional<QString> service;
    std::optional<QString> orderID;
    std::optional<QString> providerID;
    std::optional<QString> providerName;
    std::optional<QString> providerCode;
    std::optional<QString> providerLogoURL;
    std::optional<QString> providerSampleURL;
    std::optional<QString> customerCode;
    std::optional<QString> customerName;
    std::optional<QString> customerAddress;
    std::optional<qint64> amount;
    std::optional<qint64> fee;
    std::optional<qint64> totalAmount;
    std::optional<qint64> minAmountLoan;
    std::optional<bool> providerActive;
    std::optional<bool> partialPayment;
    std::optional<QString> periodMY;
    std::optional<QString> billMY;
    std::optional<QString> billID;
    std::optional<QList<BillingList>> billingList;
    std::optional<QList<PackageList>> packageList;
    std::optional<QString> lastUpdatedAt;
    std::optional<QString> lastUpdatedPeriod;
    std::optional<PackageList> selectedPackage;

    // The amount due.
    qint64 total() const {
        if (selectedPackage && selectedPackage->amount) return *selectedPackage->amount;
        return totalAmount.value_or(0);
    }
    // Renewed by buying a package.
    bool isExtendBill() const { return packageList && !packageList->isEmpty(); }
    // A bill that is neither normal nor renewable is a loan's.
    bool isNormalBill() const { return !isExtendBill() && minAmountLoan; }

    static void fields(auto& json, auto& bill) {
        json("service", bill.service);
        json("orderId", bill.orderID);
        json("providerId", bill.providerID);
        json("providerName", bill.providerName);
        json("providerCode", bill.providerCode);
        json("providerLogoUrl", bill.providerLogoURL);
        json("providerSampleUrl", bill.providerSampleURL);
        json("customerCode", bill.customerCode);
        json("customerName", bill.customerName);
        json("customerAddress", bill.customerAddress);
        json("amount", bill.amount);
        json("fee", bill.fee);
        json("totalAmount", bill.totalAmount);
        json("minAmountLoan", bill.minAmountLoan);
        json("providerActive", bill.providerActive);
        json("partialPayment", bill.partialPayment);
        json("periodMY", bill.periodMY);
        json("billMY", bill.billMY);
        json("billId", bill.billID);
        json("billingList", bill.billingList);
        json("packageList", bill.packageList);
        json("lastUpdatedAt", bill.lastUpdatedAt);
        json("lastUpdatedPeriod", bill.lastUpdatedPeriod);
    }
};
