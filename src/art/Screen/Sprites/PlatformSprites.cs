/*
 * Paints the menu platform, its dial and its beam of light into one texture and hands them out as
 * sprites, looked up by property name. The constructor takes both the layout of the sprites and
 * their pixels from Atlas, so the recipes must come out the same on each call. The ovals of the
 * platform's body all come from Circle, which flattens them by one shared ratio, while the dial
 * stays round.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Sprites;

/// <summary>The glowing platform on which agents stand in the menus, painted in the perspective of the agents' camera.</summary>
public sealed class PlatformSprites
{
    /// <summary>The height of a circle on the platform relative to its width.</summary>
    public const float Foreshortening = 0.19f;

    public const float Width = 1080;

    /// <summary>The centre of the top face is the centre of the sprite.</summary>
    public const float Height = 420;
    /// <summary>
    /// The top face is an oval that reaches 430 to each side but just 430 * 0.19 = 81.7 up and
    /// down.
    /// </summary>
    public const float TopRadius = 430;

    private const float CenterX = Width / 2;
    private const float CenterY = Height / 2;
    private const float DialSize = 512;
    private const float BeamSize = 256;

    private static readonly Color Light = Color.Hex("7CF4FF");

    private readonly Dictionary<string, PaddedSprite> _sprites = Atlas()
        .CreateSprites(ScreenTexture.Paint("screen/platform", () => Atlas().Paint()));

    public PaddedSprite Body => _sprites[nameof(Body)];

    /// <summary>A ring of marks seen from above, to be turned and foreshortened.</summary>
    public PaddedSprite Dial => _sprites[nameof(Dial)];

    /// <summary>A cone of light that widens and fades upwards.</summary>
    public PaddedSprite Beam => _sprites[nameof(Beam)];

    /// <summary>
    /// The names must match the properties above, which use them as keys.
    /// </summary>
    private static SpriteAtlas Atlas() =>
        new(
            width: 1024,
            [
                new(nameof(Body), Width, Height, Overhang: 60, BorderX: 0, BorderY: 0, PaintBody),
                new(nameof(Dial), DialSize, DialSize, Overhang: 0, BorderX: 0, BorderY: 0, PaintDial),
                new(nameof(Beam), BeamSize, BeamSize, Overhang: 0, BorderX: 0, BorderY: 0, PaintBeam),
            ]
        );

    private static void PaintBody(Painter painter)
    {
        // The upper tier drops by 0 and is 46 high, so it ends where the top face of the lower
        // tier lies. The lower tier ends at 2 * 46 = 92, and its front edge lies 92 + 520 * 0.19 =
        // 190.8 below the centre, within the 210 that half the sprite's height allows.
        const float tierHeight = 46;
        const float baseRadius = 520;
        painter.Blur(Circle(baseRadius, drop: 2 * tierHeight), Light.Fade(0.45f), softness: 22);
        Tier(painter, baseRadius, drop: tierHeight, tierHeight, strip: ScreenColors.Gold);
        // This glow must come between the tiers: it lies on the lower tier's face, and the upper
        // tier then covers its middle.
        painter.Blur(Circle(TopRadius + 14, drop: tierHeight), Light.Fade(0.55f), softness: 12);
        Tier(painter, TopRadius, drop: 0, tierHeight, strip: Light);

        // Each smaller circle covers the middle of the one before, so only rings stay visible:
        // gold from 430 to 404, light from 312 to 294.
        painter.Fill(Circle(TopRadius), Brush.Horizontal(Color.Hex("F09A1C"), Color.Hex("FFF09A"), ScreenColors.Gold, Color.Hex("E07A10")));
        painter.Fill(Circle(TopRadius - 26), Brush.Vertical(Color.Hex("1A2A66"), Color.Hex("2F4FAE")));
        painter.Blur(Circle(320), Light.Fade(0.8f), softness: 9);
        painter.Fill(Circle(312), Light.Lighter(0.5f));
        painter.Fill(Circle(294), Brush.Vertical(Color.Hex("2C6DD8"), Color.Hex("58C0F8")));
        painter.Blur(Circle(190, drop: 2), ScreenColors.Ink9.Fade(0.7f), softness: 13);
    }

    /// <summary>A flat cylinder with a light strip around its side.</summary>
    private static void Tier(Painter painter, float radius, float drop, float height, Color strip)
    {
        // The box joins the centre lines of the upper and lower ovals, and the lower oval adds the
        // curved front edge.
        var side = Union(Circle(radius, drop + height), Paths.Box(CenterX - radius, CenterY + drop, 2 * radius, height));
        var metal = Brush.Horizontal(ScreenColors.Ink8, Color.Hex("3454B0"), ScreenColors.Ink7, ScreenColors.Ink9, ScreenColors.Ink6);
        painter.Fill(side, metal);
        using (painter.Clip(side))
        {
            // The oval is slightly wider than the tier, and the clip cuts off what lies outside
            // the side.
            painter.Outline(Circle(radius + 4, drop + height / 2), strip.Fade(0.25f), 20);
            painter.Outline(Circle(radius + 4, drop + height / 2), strip, 8);
        }
        // The face comes after the side to hide the flat upper edge of the box and give the side a
        // curved top.
        painter.Fill(Circle(radius, drop), Brush.Vertical(ScreenColors.Ink7, Color.Hex("3A5CC0")));
        painter.Outline(Circle(radius - 1, drop), ScreenColors.Line, 3);
    }

    private static SKPath Circle(float radius, float drop = 0) => Paths.Oval(CenterX, CenterY + drop, radius, radius * Foreshortening);

    private static void PaintDial(Painter painter)
    {
        const int marks = 12;
        const float center = DialSize / 2;
        // Marks start 30 degrees apart, and every third one is long: those at 0, 90, 180 and 270
        // degrees.
        for (var mark = 0; mark < marks; mark++)
            painter.Arc(center, center, radius: 238, from: mark * 360f / marks, degrees: mark % 3 == 0 ? 17 : 6, width: 18, Light);
    }

    private static void PaintBeam(Painter painter)
    {
        const float blur = 7;
        // The cone keeps 22 from the sides at its widest, which leaves room for the blur in a
        // sprite without overhang.
        var cone = Paths.Polygon(22, 0, BeamSize - 22, 0, BeamSize - 56, BeamSize, 56, BeamSize);
        painter.Blur(cone, Light.Lighter(0.45f), blur);
        using var fade = new SKPaint { BlendMode = SKBlendMode.DstIn };
        // DstIn multiplies what is already painted by the gradient's alpha, so the cone must come
        // first. The alpha climbs from 0 at the top to 0.6 at 0.96 * 256 = 246, then drops to 0 at
        // 256, so that the foot has no hard edge.
        fade.Shader = SKShader.CreateLinearGradient(
            new(0, 0),
            new(0, BeamSize),
            [.. ((float[])[0, 0.12f, 0.3f, 0.6f, 0]).Select(alpha => Color.White.Fade(alpha).ToSkia())],
            [0, 0.3f, 0.65f, 0.96f, 1],
            SKShaderTileMode.Clamp
        );
        // DrawPaint fills the whole current clip, not just the cone.
        painter.Canvas.DrawPaint(fade);
    }
}
