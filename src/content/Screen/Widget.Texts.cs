/*
 * Creates text labels as child widgets. The named methods only choose a kit style and a default
 * alignment, centred for Headline and Title and left for the rest, then call Text, which does all
 * the work. Callers needing another size or colour pass Text a modified style.
 */
namespace Talvo.Content.Screen;

internal sealed partial class Widget
{
    public Widget Headline(string text, Placement place, HorizontalAlign align = HorizontalAlign.Center) =>
        Text(kit.Texts.Headline, text, place, align);

    public Widget Title(string text, Placement place, HorizontalAlign align = HorizontalAlign.Center) =>
        Text(kit.Texts.Title, text, place, align);

    public Widget Value(string text, Placement place, HorizontalAlign align = HorizontalAlign.Left) =>
        Text(kit.Texts.Value, text, place, align);

    public Widget Body(string text, Placement place, HorizontalAlign align = HorizontalAlign.Left) =>
        Text(kit.Texts.Body, text, place, align);

    public Widget Small(string text, Placement place, HorizontalAlign align = HorizontalAlign.Left) =>
        Text(kit.Texts.Small, text, place, align);

    /// <summary>A label that shrinks to fit its rectangle.</summary>
    public Widget Text(TextStyle look, string text, Placement place, HorizontalAlign align)
    {
        var piece = Group("Text", place);
        var label = piece.Add<TextLabel>();
        label.Font = kit.Texts.Font;
        label.SharedMaterial = look.Material;
        label.Style = look.Style;
        label.Color = look.Color;
        // Both sizes are ten times the style's, so 46 becomes 460; as this is also the maximum,
        // auto-sizing can shrink a long text but never enlarge a short one.
        label.MaxSize = label.FontSize = look.Size * 10;
        label.AutoSize = true;
        label.Horizontal = align;
        label.Vertical = VerticalAlign.CapLine;
        label.Text = text;
        return piece;
    }
}
