namespace Talvo;

/// <summary>Errors that originate in the client.</summary>
public enum TalvoClientError
{
    PurchaseError = 10000,
    DataLoaderError = 10001,
}
