using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Painting;
using Talvo.Art.Screen;
using Talvo.Art.Sounds;

namespace Talvo.Content.Screen;

/// <content>Animations. They start each time the widget is activated and run on unscaled time.</content>
internal sealed partial class Widget
{
    public const float SparkleSeconds = 0.7f;

    private const float SlideDistance = 60;

    private static readonly Color[] ConfettiColors =
    [
        ScreenColors.Gold,
        ScreenColors.Good,
        Color.Hex("FF5A4E"),
        Color.Hex("35E0F2"),
        Color.Hex("C592FF"),
    ];

    /// <summary>Fades in, from an offset and a scale relative to its resting pose.</summary>
    public Widget Entering(
        float seconds,
        Vector2 offset = default,
        float scale = 1,
        float opacity = 0,
        float delay = 0,
        bool overshoots = false
    )
    {
        var entrance = Add<GUIEntrance>();
        (entrance.Duration, entrance.Delay) = (seconds, delay);
        (entrance.StartOffset, entrance.StartScale, entrance.StartOpacity) = (offset, scale, opacity);
        entrance.Overshoots = overshoots;
        return this;
    }

    public Widget Rising(float delay = 0) => Entering(0.18f, offset: new(0, -SlideDistance), delay: delay);

    /// <summary>Fades in without moving, so that the player can already click the widget while it appears.</summary>
    public Widget Fading(float delay = 0) => Entering(0.18f, delay: delay);

    public Widget Popping(float delay = 0) => Entering(0.26f, scale: 0.5f, delay: delay, overshoots: true);

    /// <summary>Slides in from the edge or corner that it is anchored to.</summary>
    public Widget SlidingIn() => Entering(0.18f, offset: (Rect.AnchorMin + Rect.AnchorMax - Vector2.One) * SlideDistance);

    /// <summary>Scales this widget up briefly each time the field is written.</summary>
    public Widget Punching(DataField field, float scale, float seconds, AudioClip? sound = null)
    {
        var punch = Add<GUIPunch>();
        Bindings.Bind(punch, field);
        (punch.Scale, punch.Duration) = (scale, seconds);
        if (sound != null)
            (punch.Sound = Add<AudioSource>()).Clip = sound;
        return this;
    }

    public Animator Animated(AnimatorController controller)
    {
        var animator = Add<Animator>();
        (animator.Controller, animator.IgnoresTimeScale) = (controller, true);
        return animator;
    }

    public Widget Playing(AnimationClip clip)
    {
        var player = Add<ClipPlayer>();
        player.Add(clip).IgnoresTimeScale = true;
        (player.DefaultClip, player.PlaysOnEnable) = (clip, true);
        return this;
    }

    /// <summary>Plays a sound each time the widget is activated.</summary>
    public Widget Sounding(GameSound sound, float pitch = 1)
    {
        var source = Add<AudioSource>();
        (source.Clip, source.Pitch, source.PlaysOnEnable) = (kit.Sounds[sound], pitch, true);
        return this;
    }

    /// <summary>Adds an audio source that plays only when code starts it.</summary>
    public AudioSource Sound(GameSound sound)
    {
        var source = Group(Area).Named($"{sound}").Add<AudioSource>();
        (source.Clip, source.PlaysOnEnable) = (kit.Sounds[sound], false);
        return source;
    }

    /// <summary>Adds sparkles that fly outwards from this widget's centre, and their tracks to a clip that this widget plays.</summary>
    public void Sparkles(AnimationClip clip, int count, float reach, float delay = 0)
    {
        var end = delay + SparkleSeconds;
        for (var i = 0; i < count; i++)
        {
            var path = $"Sparkle{i}";
            var isOuter = i % 2 == 0;
            var size = isOuter ? 84 : 60;
            Sprite(ScreenSprite.Sparkle, Placement.Center(0, 0, size, size))
                .Tinted(isOuter ? ScreenColors.Gold : Color.White)
                .Dimmed(0)
                .Named(path);
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / count);
            var target = new Vector2(cos, sin) * reach * (isOuter ? 1 : 0.8f);
            clip.Tracks.AddRange(
                ClipTrack.Position(path, Flight(target.X), Flight(target.Y), new()),
                WidgetTracks.Opacity(path, Curve.Linear((delay, 0), (delay + 0.02f, 1), (delay + 0.4f, 1), (end, 0)))
            );
        }

        Curve Flight(float target) => Curve.Smooth((delay, target * 0.3f), (delay + 0.25f, target * 0.85f), (end, target));
    }

    /// <summary>One burst of confetti from the centre of the rectangle.</summary>
    public Widget Confetti(Placement place)
    {
        const int pieces = 40;
        const float seconds = 1.8f;
        var burst = Group(place).Named("Confetti");
        var clip = new AnimationClip { Name = "Confetti", Length = seconds };
        var random = new Random(1);
        for (var i = 0; i < pieces; i++)
        {
            var path = $"Piece{i}";
            burst
                .Sprite(ScreenSprite.Confetti, Placement.Center(0, 0, 24, 40))
                .Tinted(ConfettiColors[i % ConfettiColors.Length])
                .Dimmed(0)
                .Named(path);
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / pieces);
            var peak = new Vector2(cos, sin + 0.35f) * random.Between(260, 560);
            clip.Tracks.AddRange(
                ClipTrack.Position(
                    path,
                    Flight(peak.X, end: peak.X * 1.15f),
                    Flight(peak.Y, end: peak.Y - random.Between(350, 650)),
                    new()
                ),
                ClipTrack.Rotation(path, new(), new(), Curve.Linear((0, 0), (seconds, random.Between(-900, 900)))),
                WidgetTracks.Opacity(path, Curve.Linear((0, 0), (0.06f, 1), (1.3f, 1), (seconds, 0)))
            );
        }
        return burst.Playing(clip);

        static Curve Flight(float peak, float end) =>
            new(new(0, 0, 0, peak * 6), new(0.45f, peak), new(seconds, end, (end - peak) * 1.2f, 0));
    }
}
