using Talvo.Definitions;
using Talvo.Objectives;

namespace Talvo.Balance.Utils;

/// <summary>
/// Builds and splits item ids. An id has four bytes: kind, sub-kind, type and sub-id; 0 means none. Client and server identify every
/// balance row by it.
/// </summary>
public static partial class BalanceUtils
{
    public const uint SOFT_CURRECY_ID = (uint)CurrencyType.SoftCurrency;
    public const uint HARD_CURRECY_ID = (uint)CurrencyType.HardCurrency;

    public static int GetKind(uint id) => (int)(id >> 24);

    public static GameDataKind GetGameDataKind(uint id) => (GameDataKind)GetKind(id);

    public static int GetSubKind(uint id) => (byte)(id >> 16);

    public static int GetType(uint id) => (byte)(id >> 8);

    public static int GetSubID(uint id) => (byte)id;

    /// <summary>Each part must be within 0 to 255.</summary>
    public static uint GetID(int kind, int subKind, int type, int subId) => (uint)((kind << 24) | (subKind << 16) | (type << 8) | subId);

    public static uint GetObjectiveID(ObjectiveKeys key) => (uint)key;

    public static ObjectiveKeys GetObjectiveKeysFromID(uint id) => (ObjectiveKeys)id;

    /// <summary>Formats an id for messages, such as 12.1.1.2.</summary>
    internal static string FormatId(uint id) => $"{GetKind(id)}.{GetSubKind(id)}.{GetType(id)}.{GetSubID(id)}";

    /// <summary>The format of all dates in the balance.</summary>
    public static string GetDateFormat() => "M/d/yyyy H:mm:ss";
}
