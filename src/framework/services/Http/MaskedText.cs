using System.Text.RegularExpressions;

namespace Korvat.Client.Network;

/// <summary>JSON for logging, with credentials masked. The string is built only if the line is written.</summary>
internal sealed partial class MaskedText(Func<string> getText)
{
    public override string ToString() => Secrets().Replace(getText(), "$1\"***\"");

    [GeneratedRegex("""("(?:tkn|guid|oguid)"\s*:\s*)(?:"(?:[^"\\]|\\.)*"|[^\s,}\]]+)""", RegexOptions.Singleline)]
    private static partial Regex Secrets();
}
