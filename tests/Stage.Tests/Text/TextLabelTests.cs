/*
 * Lays out short texts in a font of known measures and checks breaks, positions, colours and links
 * through the label's own queries or the quads it writes. Font size 100 gives an em of 10 units,
 * so a character advances by 5 and widths can be reckoned by hand. Label builds a layout object
 * with its text, and Quads reads back what would be drawn. Rectangles are centred on their origin,
 * so a left edge lies at minus half the width.
 */
using System.Numerics;

namespace Stage.Tests;

/// <summary>The test font has a 10-unit em and glyphs half an em wide.</summary>
public class TextLabelTests : StageTest
{
    private const float Em = 10;

    /// <summary>
    /// A character beyond 255 that a new test uses must be added to the string, or it is drawn as
    /// the missing glyph. Distinct keeps a repeated character from giving two glyphs with one code
    /// and channel.
    /// </summary>
    private readonly Font _font = new(
        new(new()) { MainTexture = new(64, 64) },
        [
            .. from code in Enumerable
                .Range(0, 256)
                .Concat("\u2014次のキー人々チャンスはい、".Distinct().Select(character => (int)character))
            from channel in (GlyphChannel[])[GlyphChannel.Normal, GlyphChannel.Bold]
            select Glyph(code, channel),
        ]
    );

    /// <summary>
    /// A bar marks an expected break and is not part of the text. Spaces at a line's end may hang
    /// over the edge: "one" and its three spaces fit 15 units because only the letters count. A
    /// word wider than the line is split, so "seven" breaks after the three letters that fill 15
    /// units.
    /// </summary>
    [Theory]
    [InlineData("one two", 100, "one two")]
    [InlineData("one two", 30, "one |two")]
    [InlineData("one   two", 15, "one   |two")]
    [InlineData("one\n\ntwo", 100, "one\n|\n|two")]
    [InlineData("one-two", 20, "one-|two")]
    [InlineData("run far on foot", 70, "run far |on foot")] // no single short word in the last line
    [InlineData("please look again later.", 100, "please look |again later.")]
    [InlineData("thank you, agent!", 70, "thank you, |agent!")]
    [InlineData("seven", 15, "sev|en")]
    [InlineData("", 15, "")]
    [InlineData("次のキー", 15, "次の|キー")]
    [InlineData("人々の", 10, "人々|の")]
    [InlineData("人のチャンス", 20, "人の|チャンス")]
    [InlineData("はい、はい", 15, "はい、|はい")]
    [InlineData("人のはいはい、", 25, "人のは|いはい、")]
    [InlineData("チャンス人々", 25, "チャンス|人々")]
    public void A_text_that_wraps_breaks_between_words(string text, float width, string expected)
    {
        var label = Label(text, width);
        label.Wraps = true;

        var lines = expected.Split('|');

        Assert.Equal(lines.Length, label.LineCount);
        // Newlines and the spaces at line ends count as characters too.
        Assert.Equal(lines[0].Length + lines.Skip(1).Sum(line => line.Length), label.CharacterCount);
        // Indices run on across lines, so this is the first character of the second line, which
        // must stand at the left edge. For "one two" in 30 units it is character 4 at x = -15.
        if (lines.Length > 1)
            Assert.Equal(-width / 2, label.GetCharacter(lines[0].Length).BottomLeft.X, 0.01);
    }

    /// <summary>
    /// The expected em follows from the tighter side: "wide" is 4 * 0.5 = 2 ems long, so 10 units
    /// allow an em of 5. The two lines of "two words" need 2 * 12.1 = 24.2 units of height, just
    /// within 24.3.
    /// </summary>
    [Theory]
    [InlineData("wide", 20, 100, false, 10)]
    [InlineData("wide", 10, 100, false, 5)]
    [InlineData("wide", 1, 100, false, 2)] // clamped to the minimum size
    [InlineData("wide", 100, 6.05, false, 5)] // a line is 1.21 ems high
    [InlineData("two words", 25, 24.3, true, 10)]
    [InlineData("words", 20, 100, true, 8)] // words are not split to fit
    public void The_largest_size_is_taken_that_fits(string text, float width, float height, bool wraps, float em)
    {
        var label = Label(text, width, height);
        (label.AutoSize, label.MinSize, label.MaxSize, label.Wraps) = (true, 20, 100, wraps);

        var box = label.GetCharacter(0);

        // A character's box is half an em wide, so its width reveals the size that was chosen.
        Assert.Equal(em / 2, box.BottomRight.X - box.BottomLeft.X, 0.06);
    }

    /// <summary>
    /// The space at the end does not count: "ab" is 10 units wide, so it starts at -5 when centred
    /// and at 50 - 10 = 40 on the right. CapLine centres the capitals, which puts the baseline at
    /// -7.27 / 2 and the bottom of the box 2.4 lower.
    /// </summary>
    [Theory]
    [InlineData(HorizontalAlign.Left, VerticalAlign.Top, -50, 25 - 12.1)]
    [InlineData(HorizontalAlign.Center, VerticalAlign.Middle, -5, -6.05)]
    [InlineData(HorizontalAlign.Right, VerticalAlign.Bottom, 40, -25)]
    [InlineData(HorizontalAlign.Center, VerticalAlign.CapLine, -5, -7.27 / 2 - 2.4)]
    public void A_text_stands_where_it_is_aligned(HorizontalAlign horizontal, VerticalAlign vertical, float left, float bottom)
    {
        var label = Label("ab ", 100, 50);
        (label.Horizontal, label.Vertical) = (horizontal, vertical);

        var box = label.GetCharacter(0);

        Assert.Equal(left, box.BottomLeft.X, 0.01);
        Assert.Equal(bottom, box.BottomLeft.Y, 0.01);
    }

    /// <summary>
    /// On the green base colour, a red value of 1 marks the glyphs inside a red tag. A closing tag
    /// goes back to the colour around it, so d in the second case is red again. An empty last value
    /// skips the colour check.
    /// </summary>
    [Theory]
    [InlineData("a<color=#F00F>b</color>c", "abc", "0 1 0")]
    [InlineData("a<color=#FF000080>b<color=#00FF00>c</color>d", "abcd", "0 1 0 1")]
    [InlineData("<color=red>a", "<color=red>a", "")]
    [InlineData("3 < 4 > 2 <b>", "3 < 4 > 2 <b>", "")]
    [InlineData("<sprite=x>", "<sprite=x>", "")]
    [InlineData("<", "<", "")]
    public void Only_known_tags_are_taken_out(string text, string plain, string reds)
    {
        var label = Label(text, 1000);
        label.Color = new(0, 1, 0);

        Assert.Equal(plain, label.PlainText);
        if (reds != "")
            Assert.Equal(reds, string.Join(' ', Quads(label).Select(quad => quad.Color.R)));

        // Without markup even the known tags are plain text.
        label.HasMarkup = false;
        Assert.Equal(text, label.PlainText);
    }

    [Fact]
    public void A_transparent_glyph_keeps_its_advance()
    {
        var label = Label("a<color=#0000>b</color>c", 1000);

        Assert.Equal(2, Quads(label).Count);
        // The third character stands two advances of 5 units after the first, though the one
        // between has no quad.
        Assert.Equal(label.GetCharacter(0).BottomLeft.X + Em, label.GetCharacter(2).BottomLeft.X, 0.01);
    }

    [Fact]
    public void An_icon_is_centred_on_the_capitals_and_counts_as_one()
    {
        var label = Label("5<sprite=9>", 1000);
        _font.Material.Values.Set("_IconTex", new Texture(64, 128));

        var icon = Quads(label)[^1];

        // The tag takes ten characters to write but is one in the layout.
        Assert.Equal(2, label.CharacterCount);
        Assert.Equal(Font.CapHeight * Em / 2, (icon.High.Y + icon.Low.Y) / 2 - Baseline(label), 0.01);
        Assert.InRange(icon.High.Y - icon.Low.Y, Font.CapHeight * Em, (Font.Ascent + Font.Descent) * Em);
        // The cells are 8 texels square, so a row holds 64 / 8 = 8 of the 128 / 8 = 16 rows'
        // icons. Counted from 0, icon 9 is in column 1 of row 1, and its lower edge is at 1 - 2 /
        // 16.
        Assert.Equal(new Vector2(1 / 8f, 14 / 16f), icon.Uv); // the second cell of the second row, from the top
    }

    [Fact]
    public void All_outlines_are_drawn_before_the_glyph_faces()
    {
        var label = Label("ab", 1000);
        label.Overrides.Set("_EdgeWidth", 0.1f);

        // Extra.Y is 1 for an outline and 0 for a face. Later quads cover earlier ones, so with
        // this order the outline of b cannot hide the face of a.
        Assert.Equal([1, 1, 0, 0], Quads(label).Select(quad => quad.Extra.Y));
    }

    [Fact]
    public void Characters_are_read_anew_up_to_the_first_zero()
    {
        var label = Label("before", 1000);
        char[] buffer = ['1', '2', '3', '\0', '9'];

        label.SetCharacters(buffer);
        Assert.Equal("123", label.Text);

        (buffer[1], buffer[2]) = ('7', '\0');
        // The label keeps its own characters, so a change to the buffer shows only after the next
        // SetCharacters.
        Assert.Equal("123", label.PlainText);
        label.SetCharacters(buffer);
        Assert.Equal("17", label.PlainText);
        Assert.Equal("17", Objects.Instantiate(label).Text);
    }

    [Fact]
    public void Changing_the_text_every_frame_allocates_nothing()
    {
        var label = Label("", 1000);
        label.Overrides.Set("_EdgeWidth", 0.1f);
        var batch = new QuadBatch();
        Span<char> digits = stackalloc char[6];
        long before = 0;
        // The first 100 frames let buffers grow to their lasting size, and the next 1000 are
        // measured. The number stays at six digits, 184,623 at most, so it fits the span.
        for (var frame = 0; frame < 1100; frame++)
        {
            if (frame == 100)
                before = GC.GetAllocatedBytesForCurrentThread();
            (100_000 + frame * 77).TryFormat(digits, out _);
            label.SetCharacters(digits);
            batch.Begin(label, Matrix4x4.Identity);
            label.WriteQuads(batch);
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_text_follows_its_rectangle_without_being_set_again()
    {
        var label = Label("ab", 100);
        Assert.Equal(-50, label.GetCharacter(0).BottomLeft.X, 0.01);

        ((RectTransform)label.Transform).SetSize(new(60, 20));

        Assert.Equal(-30, label.GetCharacter(0).BottomLeft.X, 0.01);
        Assert.Equal(-30, label.Bounds.Center.X - label.Bounds.Extents.X, 0.01);
    }

    [Fact]
    public void A_link_is_found_under_the_pointer()
    {
        // With half the screen height as its orthographic size, the camera shows one unit as one
        // pixel, so pointer offsets below are label units.
        var camera = new SceneObject("camera").Add<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize) = (true, Screen.Height / 2f);
        camera.Transform.Position = new(0, 0, -10);
        // In a rectangle without width the text starts at the middle of the screen. "to " covers 0
        // to 15, the link 15 to 55 and the rest 55 to 75, so 7, 22 and 62 fall before, in and
        // after the link.
        var label = Label("to <link=https://a.b/c?d>the news</link> now", 0);
        var middle = new Vector2(Screen.Width, Screen.Height) / 2;

        Assert.Null(label.LinkAt(camera, middle + new Vector2(7, 0)));
        Assert.Equal("https://a.b/c?d", label.LinkAt(camera, middle + new Vector2(22, 0)));
        Assert.Null(label.LinkAt(camera, middle + new Vector2(62, 0)));
    }

    [Fact]
    public void A_missing_glyph_is_drawn_as_a_box()
    {
        const int unassigned = 0x0378;

        Assert.Equal(_font.GetGlyph(Font.MissingGlyph, isBold: false), _font.GetGlyph(unassigned, isBold: false));
    }

    private TextLabel Label(string text, float width, float height = 20)
    {
        // A layout object has a RectTransform, which the cast below relies on.
        var thing = new SceneObject("label", isLayout: true);
        ((RectTransform)thing.Transform).SetSize(new(width, height));
        var label = thing.Add<TextLabel>();
        (label.Font, label.FontSize, label.Text) = (_font, Em * 10, text);
        return label;
    }

    /// <summary>
    /// A character's box reaches down to the descent, so the baseline lies that much above its
    /// bottom.
    /// </summary>
    private static float Baseline(TextLabel label) => label.GetCharacter(0).BottomLeft.Y + Font.Descent * Em;

    private static List<Quad> Quads(TextLabel label)
    {
        var batch = new QuadBatch();
        batch.Begin(label, Matrix4x4.Identity);
        label.WriteQuads(batch);
        batch.End();
        var mesh = batch.Mesh;
        // Each quad has four vertices in a row. The first is its low corner and the third the
        // opposite one, and the first also stands for the quad's colour and texture coordinates.
        return
        [
            .. Enumerable
                .Range(0, mesh.VertexCount / 4)
                .Select(quad => quad * 4)
                .Select(first => new Quad(
                    mesh.RawVertices[first],
                    mesh.RawVertices[first + 2],
                    mesh.RawUvs[first],
                    mesh.RawColors[first],
                    mesh.RawUvs2[first]
                )),
        ];
    }

    /// <summary>
    /// A space has an empty box but the same advance of half an em.
    /// </summary>
    private static Glyph Glyph(int code, GlyphChannel channel) =>
        code == ' ' ? new(code, channel, 0.5f, 0, 0, 0, 0, 0, 0) : new(code, channel, 0.5f, 0, 0, 40, 50, -10, -10);

    private readonly record struct Quad(Vector3 Low, Vector3 High, Vector2 Uv, Color Color, Vector2 Extra);
}
