using Korvat.Json;
using Talvo.Balance;
using Talvo.Content.Building;

namespace Talvo.Content.Balance;

/// <summary>Packs the balance tables into the JSON document that the server serves to the client.</summary>
internal sealed class BalanceContent : IContentProvider
{
    public JObject Document { get; private set; } = [];

    /// <summary>The tables as the game reads them.</summary>
    public BalanceService Tables { get; } = new();

    public async Task AddTo(ContentBuilder content)
    {
        Document = await content.Make("Reading the balance", () => BalanceDocument.Read([.. Files()]));
        Tables.InitBalance(Document);
        content.AddFile("balance.json", Document.ToJson());
    }

    internal static IEnumerable<TableFile> Files() => TableFile.In("Balance");
}
