using Korvat.Json;
using Talvo.Content.Building;

namespace Talvo.Content.Balance;

/// <summary>Packs the balance tables into the JSON document that the server serves to the client.</summary>
internal sealed class BalanceContent : IContentProvider
{
    public JObject Document { get; private set; } = [];

    public async Task AddTo(ContentBuilder content)
    {
        Document = await content.Make("Reading the balance", () => BalanceDocument.Read([.. Files()]));
        content.AddFile("balance.json", Document.ToJson());
    }

    internal static IEnumerable<TableFile> Files() => TableFile.In("Balance");
}
