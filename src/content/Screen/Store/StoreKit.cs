using Talvo.Art;
using Talvo.Art.Painting;
using Talvo.Art.Screen;
using Talvo.Art.Screen.Store;
using Talvo.Content.Building;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Store;

/// <summary>The store's sprites, and the posters, pack icons and sparkle effects that the catalogs refer to.</summary>
internal sealed class StoreKit : IContentProvider
{
    public StoreSprites Sprites { get; private set; } = null!;

    /// <param name="pack">The pack number, from 1 to 6.</param>
    public static string TwinkleOf(bool isGems, int pack) => $"VFX_{(isGems ? "HC" : "SC")}_pack_{pack}_Twinkle";

    public async Task AddTo(ContentBuilder content)
    {
        var posters = content.Make("Painting offer posters", Enum.GetValues<OfferPoster>(), OfferPosters.CreateSprite);
        var packs = content.Make("Painting currency packs", PackPictures.CreateSprites);
        Sprites = await content.Make("Painting the store", () => new StoreSprites());
        foreach (var picture in (await posters).Concat(await packs))
            content.Bundle("gui").Add(picture);

        var kit = await content.Of<ScreenKit>();
        foreach (var isGems in (bool[])[false, true])
            for (var pack = 1; pack <= PackPictures.PackCount; pack++)
            {
                var effect = kit.Begin(TwinkleOf(isGems, pack), StoreSprites.CardWidth, StoreSprites.CardHeight);
                if (isGems)
                    AddBlueFace(effect);
                AddGlints(effect.Group(effect.Area).InFrontOfSlots(), pack, new(isGems ? pack : pack + PackPictures.PackCount));
                content.Bundle("gui").Add(effect.Object);
            }
    }

    /// <summary>Adds a blue card face to a diamond pack's effect. It covers the gold face that both currencies share.</summary>
    private void AddBlueFace(Widget effect)
    {
        effect.Sprite(Sprites.Card, effect.Area).Tinted(Color.Hex("1660D8"));
        effect.Sprite(Sprites.CardLight, effect.Area).Tinted(Color.Hex("9CECFF"));
    }

    /// <summary>Glints that flash one after another; a larger pack has more of them, further apart.</summary>
    private static void AddGlints(Widget effect, int pack, Random random)
    {
        const float flashSeconds = 0.6f;
        var count = 1 + (pack + 1) / 2;
        var clip = new AnimationClip
        {
            Name = "Twinkle",
            Length = random.Between(2.2f, 3),
            Loops = true,
        };
        for (var i = 0; i < count; i++)
        {
            var (path, reach, size) = ($"Glint{i}", 36 + 10 * pack, random.Between(54, 84));
            effect
                .Sprite(ScreenSprite.Sparkle, Center(reach * (2f * i / (count - 1) - 1), random.Between(-0.4f, 1) * reach, size, size))
                .Scaled(0)
                .Named(path);
            var start = random.Between(0, clip.Length - flashSeconds);
            clip.Tracks.Add(WidgetTracks.Scale(path, Curve.Linear((start, 0), (start + flashSeconds / 3, 1), (start + flashSeconds, 0))));
        }
        effect.Playing(clip);
    }
}
