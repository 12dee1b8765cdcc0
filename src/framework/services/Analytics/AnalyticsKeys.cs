namespace Korvat.Analytics;

/// <summary>Names of analytics event parameters.</summary>
public static class AnalyticsKeys
{
    public const string APPVERSION = "AppVersion";
    public const string PLATFORM = "Platform";
    public const string OSVERSION = "OSVersion";
    public const string DEVICELANGUAGE = "DeviceLanguage";
    public const string DEVICEMODEL = "DeviceModel";
    public const string LOADTIME = "LoadTime";
    public const string BENCHMARKTIME = "BenchmarkTime";
    public const string ASSETBUNDLEDOWNLOADTIME = "AssetBundleDownloadTime";
    public const string MUSICENABLED = "MusicEnabled";
    public const string SOUNDENABLED = "SoundEnabled";
    public const string LANGUAGE = "Language";
    public const string NOTIFICATIONSENABLED = "NotificationsEnabled";
    public const string NAME = "Name";
    public const string VISITNUMBER = "VisitNumber";
    public const string VISITDURATION = "VisitDuration";
    public const string VISITCOUNT = "VisitCount";
    public const string PURCHASEID = "PurchaseID";
    public const string BUNDLENAME = "BundleName";
    public const string BUNDLEID = "BundleID";
    public const string STORERESPONSE = "StoreResponse";
    public const string TRANSACTIONID = "TransactionID";
    public const string SKU = "Sku";
    public const string STORESPECIFICID = "StoreSpecificID";
    public const string TYPE = "Type";
    public const string ISOCURRENCYCODE = "IsoCurrencyCode";
    public const string LOCALIZEDPRICE = "LocalizedPrice";
    public const string PURCHASEHASHID = "PurchaseHashID";
    public const string FIRST_PURCHASE = "IsFirstPurchase";
    public const string SPENDING_USER = "IsSpendingUser";
    public const string PURCHASEFAILUREREASON = "PurchaseFailureReason";
}
