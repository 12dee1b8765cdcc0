using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>Shows as much of the field's text as fits the label at its full size, and ends a shortened text with an ellipsis.</summary>
public class TextExcerpt : MaskableBinding<TextLabel>
{
    protected override void OnDataChange(object?[]? values)
    {
        if (values is not [string text, ..] || Renderer is not { } label)
            return;
        label.AutoSize = false;
        label.Text = text;
        if (!label.Overflows)
            return;

        var (fitting, overflowing) = (0, text.Length);
        while (overflowing - fitting > 1)
        {
            var length = (fitting + overflowing) / 2;
            label.Text = Shorten(text, length);
            (fitting, overflowing) = label.Overflows ? (fitting, length) : (length, overflowing);
        }
        label.Text = Shorten(text, fitting);
    }

    private static string Shorten(string text, int length) => $"{text.AsSpan(0, length).TrimEnd(" .,:")}…";
}
