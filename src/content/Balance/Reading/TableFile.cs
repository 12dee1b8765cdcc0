using System.Reflection;
using System.Text.RegularExpressions;

namespace Talvo.Content.Balance;

/// <summary>
/// The text of one file: Markdown with tables whose first column is the id; a table of the balance names its kind in the title.
/// Everything else in it is for people.
/// </summary>
internal sealed partial class TableFile(string name, string text, string folder = "Balance")
{
    private readonly string[] _lines = text.ReplaceLineEndings("\n").Split('\n');

    public string Name { get; } = name;

    /// <summary>The first line, which every file has.</summary>
    public string Title => _lines[0].TrimStart('#').Trim();

    /// <summary>0 when the title has none.</summary>
    public int Kind { get; } = KindInTitle().Match(text) is { Success: true } title ? int.Parse(title.Groups["kind"].Value) : 0;

    /// <summary>The files of a folder of this project.</summary>
    public static IEnumerable<TableFile> In(string folder)
    {
        var assembly = Assembly.GetExecutingAssembly();
        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.StartsWith($"{folder}/")).Order())
        {
            using var text = new StreamReader(assembly.GetManifestResourceStream(name)!);
            yield return new TableFile(Path.GetFileNameWithoutExtension(name), text.ReadToEnd(), folder);
        }
    }

    /// <summary>The rows of each table in the file, with the number of their line.</summary>
    public IEnumerable<(string[] Headings, IEnumerable<(int Line, string[] Cells)> Rows)> Tables()
    {
        for (var i = 0; i < _lines.Length; i++)
            if (IsRow(i))
            {
                var start = i;
                while (IsRow(i))
                    i++;
                yield return (Cells(start), Enumerable.Range(start + 2, Math.Max(0, i - start - 2)).Select(row => (row + 1, Cells(row))));
            }
    }

    /// <summary>Where a build log leads to.</summary>
    public string Place(int line) => $"src/content/{folder}/{Name}.md({line})";

    private bool IsRow(int index) => index < _lines.Length && _lines[index].StartsWith('|');

    private string[] Cells(int index) => [.. _lines[index].TrimEnd().Split('|')[1..^1].Select(cell => cell.Trim())];

    [GeneratedRegex(@"^# .*\bkind (?<kind>\d+)", RegexOptions.Multiline)]
    private static partial Regex KindInTitle();
}
