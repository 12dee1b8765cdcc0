using System.Text.RegularExpressions;

namespace Korvat.Client.Network;

/// <summary>
/// JSON for the log without the members that let their reader sign in as the player. The text is only made when the line is written.
/// </summary>
internal sealed partial class MaskedText(Func<string> getText)
{
    public override string ToString() => Secrets().Replace(getText(), "$1\"***\"");

    [GeneratedRegex("""("(?:tkn|guid|oguid)"\s*:\s*)(?:"(?:[^"\\]|\\.)*"|[^\s,}\]]+)""", RegexOptions.Singleline)]
    private static partial Regex Secrets();
}
