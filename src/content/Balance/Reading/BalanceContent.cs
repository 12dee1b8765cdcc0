using System.Reflection;
using Talvo.Content.Building;

namespace Talvo.Content.Balance;

/// <summary>Packs the tables of the folder above into one document, which the server hands out to the game.</summary>
internal sealed class BalanceContent : IContent
{
    private const string Folder = "balance/";

    public Task AddTo(ContentBuilder content)
    {
        content.AddFile("balance.json", BalanceDocument.Read([.. Files()]).ToJson());
        return Task.CompletedTask;
    }

    internal static IEnumerable<TableFile> Files()
    {
        var assembly = Assembly.GetExecutingAssembly();
        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.StartsWith(Folder)).Order())
        {
            using var text = new StreamReader(assembly.GetManifestResourceStream(name)!);
            yield return new TableFile(Path.GetFileNameWithoutExtension(name[Folder.Length..]), text.ReadToEnd());
        }
    }
}
