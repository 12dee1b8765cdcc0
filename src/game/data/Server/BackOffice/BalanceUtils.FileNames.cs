/*
 * Builds storage paths and sheet names from versions, folders and names. Files already stored are
 * found only while these formats stay the same.
 */
namespace Talvo.Balance.Utils;

/// <content>Storage paths of balance files.</content>
public static partial class BalanceUtils
{
    /// <summary>
    /// Folder "Balances", environment 12, name "Items" and version 3 give
    /// "12/Balances/Items_3.bal".
    /// </summary>
    public static string GenerateBalanceFilePath(string balanceFolder, int environmentVersion, string name, int version) =>
        $"{environmentVersion}/{balanceFolder}/{name}_{version}.bal";

    /// <summary>
    /// Unlike the live file, a backup gets a folder per name:
    /// "12/Balances/Items/Items_3_BACKUP.bal".
    /// </summary>
    public static string GenerateBalanceBackupFileName(string balanceFolder, string balanceVersion, string name, string version) =>
        $"{balanceVersion}/{balanceFolder}/{name}/{name}_{version}_BACKUP.bal";

    public static string GenerateBalanceBackupFileName(string balanceFolder, int balanceVersion, string name, string version) =>
        GenerateBalanceBackupFileName(balanceFolder, $"{balanceVersion}", name, version);

    public static string GenerateBalanceSpreadsheetName(int environmentId) => $"TALVO_Balance_v{environmentId}";

    /// <summary>
    /// A null id is formatted as nothing, which gives a file named "ABTest_.bal".
    /// </summary>
    public static string GenerateAbTestBalanceFilePath(int environmentVersion, string abTestFolder, long? id = null) =>
        $"{environmentVersion}/{abTestFolder}/ABTest_{id}.bal";

    public static string GenerateAbTestSheetName(int environmentId, string name) => $"ABTest_{environmentId}_{name}";
}
