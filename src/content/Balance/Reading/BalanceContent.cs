using Korvat.Json;
using Talvo.Content.Building;

namespace Talvo.Content.Balance;

/// <summary>Packs the tables of the folder above into one document, which the server hands out to the game.</summary>
internal sealed class BalanceContent : IContent
{
    public JObject Document { get; private set; } = [];

    public async Task AddTo(ContentBuilder content)
    {
        Document = await content.Make("Reading the balance", () => BalanceDocument.Read([.. Files()]));
        content.AddFile("balance.json", Document.ToJson());
    }

    internal static IEnumerable<TableFile> Files() => TableFile.In("Balance");
}
