using System.Reflection;
using System.Text.RegularExpressions;

namespace Talvo.Content.Balance;

/// <summary>A Markdown file of tables whose first column is the id. A balance file names its kind in the title. Prose is ignored.</summary>
internal sealed partial class TableFile(string name, string text, string folder = "Balance")
{
    private readonly string[] _lines = text.ReplaceLineEndings("\n").Split('\n');

    public string Name { get; } = name;

    /// <summary>The heading on the first line.</summary>
    public string Title => _lines[0].TrimStart('#').Trim();

    /// <summary>The kind named in the title, or 0.</summary>
    public int Kind { get; } = KindInTitle().Match(text) is { Success: true } title ? int.Parse(title.Groups["kind"].Value) : 0;

    /// <summary>Loads the table files embedded from a folder of this project.</summary>
    public static IEnumerable<TableFile> In(string folder)
    {
        var assembly = Assembly.GetExecutingAssembly();
        foreach (var name in assembly.GetManifestResourceNames().Where(name => name.StartsWith($"{folder}/")).Order())
        {
            using var text = new StreamReader(assembly.GetManifestResourceStream(name)!);
            yield return new TableFile(Path.GetFileNameWithoutExtension(name), text.ReadToEnd(), folder);
        }
    }

    /// <summary>Enumerates the file's tables; each row comes with its line number.</summary>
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

    /// <summary>Formats a source location for the build log.</summary>
    public string Location(int line) => $"src/content/{folder}/{Name}.md({line})";

    private bool IsRow(int index) => index < _lines.Length && _lines[index].StartsWith('|');

    private string[] Cells(int index) => [.. _lines[index].TrimEnd().Split('|')[1..^1].Select(cell => cell.Trim())];

    [GeneratedRegex(@"^# .*\bkind (?<kind>\d+)", RegexOptions.Multiline)]
    private static partial Regex KindInTitle();
}
