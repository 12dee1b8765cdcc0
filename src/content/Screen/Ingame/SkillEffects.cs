/*
 * Builds two ring effects as separate objects in the gui bundle, one of two white rings with a
 * chime and one of four coloured rings. The local function Rings creates the sprites together with
 * the one clip that moves them. It ties them by name: the name of each child is also the path of
 * its tracks, so the two must stay equal.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Sounds;
using Talvo.GUI;

namespace Talvo.Content.Screen.Ingame;

/// <summary>The effects of the skill tile: rings that spread when its charge is full and when it is upgraded.</summary>
internal sealed class SkillEffects : IContentProvider
{
    private const float RingSeconds = 0.5f;
    private const float RingInterval = 0.18f;

    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        // The object starts hidden and the source plays on enable, so showing the effect is what
        // sounds the chime.
        var chime = Rings(GUIAnimationStrings.SKILLDISPLAY_HUD_ACTIVE, Color.White, count: 2).Hidden().Add<AudioSource>();
        (chime.Clip, chime.PlaysOnEnable) = ((await content.Of<GameSounds>())[GameSound.GadgetCharged], true);
        Rings(GUIAnimationStrings.SKILLDISPLAY_UPGRADE, ScreenColors.Good, count: 4);

        Widget Rings(string name, Color color, int count)
        {
            var effect = kit.Begin(name, Places.SkillTileSize, Places.SkillTileSize);
            // The last ring starts after count - 1 intervals and still needs its full time: two
            // rings give 0.18 + 0.5 = 0.68 seconds, four give 1.04.
            var clip = new AnimationClip { Name = name, Length = (count - 1) * RingInterval + RingSeconds };
            for (var i = 0; i < count; i++)
            {
                var (path, start) = ($"Ring{i}", i * RingInterval);
                effect.Sprite(ScreenSprite.Halo, effect.Area).Tinted(color).Dimmed(0).Named(path);
                clip.Tracks.AddRange(
                    WidgetTracks.Scale(path, Curve.Linear((start, 1), (start + RingSeconds, 1.9f))),
                    WidgetTracks.Opacity(path, Curve.Linear((start, 0), (start + 0.04f, 1), (start + RingSeconds, 0)))
                );
            }
            content.Bundle("gui").Add(effect.Object);
            return effect.Playing(clip);
        }
    }
}
