using System.Net;
using System.Text.RegularExpressions;

namespace Talvo.GUI;

/// <summary>An HTML text reduced to what labels can show. Scripts, styles and unknown tags are dropped.</summary>
/// <param name="Heading">The first "h1", as plain text.</param>
/// <param name="Body">The rest in label markup, with paragraphs, emphasis and links.</param>
/// <param name="Image">The source of the first image, or an empty string.</param>
public sealed partial record HtmlPage(string Heading, string Body, string Image)
{
    private const string EmphasisColor = "C81E3C";
    private const string LinkColor = "1B5FE0";

    /// <param name="baseUrl">The address that relative links are resolved against; may be empty.</param>
    public static HtmlPage Parse(string html, string baseUrl)
    {
        html = Whitespace().Replace(InvisibleElement().Replace(html, ""), " ");
        var heading = HeadingElement().Match(html);
        var body = Tag().Replace(html.Remove(heading.Index, heading.Length), tag => ToMarkup(tag, baseUrl));
        var image = Tag().Matches(html).FirstOrDefault(tag => NameOf(tag) == "img");
        return new(
            WebUtility.HtmlDecode(Tag().Replace(heading.Groups[1].Value, "")).Trim(),
            WebUtility.HtmlDecode(string.Join('\n', body.Split('\n', StringSplitOptions.TrimEntries))).Trim(),
            image == null ? "" : AddressOf(image)
        );
    }

    private static string ToMarkup(Match tag, string baseUrl) =>
        NameOf(tag) switch
        {
            "br" or "/li" => "\n",
            "/p" or "/div" or "/ul" or "/ol" or "/h1" or "/h2" or "/h3" => "\n\n",
            "li" => "• ",
            "b" or "strong" => $"<color=#{EmphasisColor}>",
            "/b" or "/strong" => "</color>",
            "a" => $"<link={Resolve(AddressOf(tag), baseUrl)}><color=#{LinkColor}>",
            "/a" => "</color></link>",
            _ => "",
        };

    private static string Resolve(string address, string baseUrl) =>
        Uri.TryCreate(baseUrl, UriKind.Absolute, out var root) && Uri.TryCreate(root, address, out var resolved)
            ? resolved.AbsoluteUri
            : address;

    private static string NameOf(Match tag) => tag.Groups[1].Value.ToLowerInvariant();

    private static string AddressOf(Match tag) => AddressAttribute().Match(tag.Value).Groups[1].Value;

    [GeneratedRegex(@"<!--.*?-->|<(script|style|head)\b.*?</\1>", RegexOptions.IgnoreCase | RegexOptions.Singleline)]
    private static partial Regex InvisibleElement();

    [GeneratedRegex("<h1[^>]*>(.*?)</h1>", RegexOptions.IgnoreCase)]
    private static partial Regex HeadingElement();

    [GeneratedRegex(@"<([/!]?\w+)[^>]*>")]
    private static partial Regex Tag();

    [GeneratedRegex("""(?:href|src) ?= ?["']([^"']*)""", RegexOptions.IgnoreCase)]
    private static partial Regex AddressAttribute();

    [GeneratedRegex(@"[ \t\r\n]+")]
    private static partial Regex Whitespace();
}
