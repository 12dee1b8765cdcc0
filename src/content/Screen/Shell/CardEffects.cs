/*
 * Builds four card-sized effects for item cards, two for claiming and two for claimable items, and
 * puts them into the gui bundle. Begin makes the empty widget and adds its object to the bundle,
 * then Claim or Highlight fills that same widget and gives it a clip. A clip takes its name from
 * the object, and its tracks find their targets by child name.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Shell;

/// <summary>The effects of item cards. Each template has the name of its clip.</summary>
internal sealed class CardEffects : IContentProvider
{
    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        Claim(Begin(GUIAnimationStrings.ITEMDISPLAY_CLAIM), sparkles: 8, reach: 220);
        Claim(Begin(GUIAnimationStrings.ITEMDISPLAY_CLAIM_BIG), sparkles: 16, reach: 380);
        Highlight(Begin(GUIAnimationStrings.ITEMDISPLAY_CLAIMABLE));
        var big = Begin(GUIAnimationStrings.ITEMDISPLAY_CLAIMABLE_BIG);
        big.Rays(ScreenColors.Gold, Center(0, 0, 720, 720));
        Highlight(big);

        Widget Begin(string name)
        {
            var effect = kit.Begin(name, Places.CardSize.X, Places.CardSize.Y);
            content.Bundle("gui").Add(effect.Object);
            return effect;
        }
    }

    /// <summary>A white flash over the card, and sparkles that fly outwards.</summary>
    private static void Claim(Widget effect, int sparkles, float reach)
    {
        var clip = new AnimationClip { Name = effect.Object.Name, Length = Widget.SparkleSeconds };
        // The plate starts fully transparent, so it shows only while the track drives it: 0.85 at
        // the start, down to 0 after 0.3 seconds. The name must match the one in the track.
        effect.Plate(Color.White, effect.Area).Dimmed(0).Named("Flash");
        clip.Tracks.Add(WidgetTracks.Opacity("Flash", Curve.Linear((0, 0.85f), (0.3f, 0))));
        effect.Sparkles(clip, sparkles, reach);
        effect.Playing(clip);
    }

    /// <summary>A gold glow that pulses behind the card.</summary>
    private static void Highlight(Widget effect)
    {
        const float seconds = 1.4f;
        // The negative inset lets the glow reach 6 beyond the card's edges. The track below starts
        // and ends at 1, so the loop repeats without a jump.
        effect.Glow(ScreenColors.Gold, Inset(-6, -6)).Named("Glow");
        effect.Playing(
            new()
            {
                Name = effect.Object.Name,
                Length = seconds,
                Loops = true,
                Tracks = { WidgetTracks.Opacity("Glow", Curve.Smooth((0, 1), (seconds / 2, 0.4f), (seconds, 1))) },
            }
        );
    }
}
