using System.Text;
using Korvat.Json;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;

namespace Talvo.Purchasing;

/// <summary>
/// The file of paid purchases that the server has neither accepted nor rejected yet. Each change is on disk when its call returns, and
/// replaces the file atomically.
/// </summary>
public sealed class PurchaseBackup(string folder)
{
    /// <summary>The member of a saved purchase that holds its analytics data.</summary>
    public const string ExtraDetailsKey = "analytics_data";

    private readonly string _path = Path.Combine(folder, "backup_data");

    /// <summary>Reads the file. A damaged or unreadable one is renamed and replaced by an empty one.</summary>
    public List<JObject> GetSavedPurchases()
    {
        if (File.Exists(_path))
        {
            if (!DataFolder.IsDenied(_path) && Parse(DataFolder.Read(_path, File.ReadAllText)) is { } purchases)
                return purchases;
            var backup = Enumerable.Range(1, int.MaxValue).Select(number => $"{_path}.damaged{number}").First(path => !File.Exists(path));
            DataFolder.Move(_path, backup);
            Log.Error("The file of unconfirmed purchases is damaged or unreadable and was moved to {0}.", backup);
        }
        SaveBackupFile([]);
        return [];
    }

    /// <summary>Does nothing if the transaction is already saved.</summary>
    public void SavePurchaseData(JObject data, JObject analytics)
    {
        var purchases = GetSavedPurchases();
        if (purchases.TrueForAll(purchase => TransactionIdOf(purchase) != TransactionIdOf(data)))
            SaveBackupFile([.. purchases, new(data, deepCopy: true) { [ExtraDetailsKey] = analytics }]);
    }

    public void RemoveSavedPurchase(string transactionId) =>
        SaveBackupFile(GetSavedPurchases().FindAll(purchase => TransactionIdOf(purchase) != transactionId));

    private static string TransactionIdOf(JObject purchase) => purchase[ServerFields.PURCHASE_TRANSACTION_ID].AsString();

    /// <summary>Returns null if the content is not an array of objects.</summary>
    private static List<JObject>? Parse(string json)
    {
        try
        {
            var elements = JsonParser.ParseArray(json);
            return elements.All(element => element is JObject) ? [.. elements.Cast<JObject>()] : null;
        }
        catch (Exception exception) when (JsonParser.IsParseError(exception))
        {
            return null;
        }
    }

    private void SaveBackupFile(List<JObject> purchases)
    {
        byte[] content = purchases.Count == 0 ? [] : [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(new JArray(purchases).ToJson())];
        DataFolder.Write(_path, stream => stream.Write(content));
    }
}
