namespace Talvo;

/// <summary>What went wrong in the game itself.</summary>
public enum TalvoClientError
{
    PurchaseError = 10000,
    DataLoaderError = 10001,
}
