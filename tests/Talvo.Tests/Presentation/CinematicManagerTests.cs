/*
 * Tests placing, pausing, skipping and binding of cinematics. Add builds a director with a
 * one-second clip for each bound object and registers it under an id, which the play methods then
 * take. The clips move their object along X, so the end position tells whether an object was bound
 * and which clip it played: 1 for the clip in the timeline, 5 for the character's own. The
 * constructor counts the CinematicEnded events.
 */
using System.Numerics;
using Talvo.Cinematics;
using static Talvo.Cinematics.TimelineBinder;

namespace Talvo.Tests.Presentation;

public sealed class CinematicManagerTests : StageTest
{
    private readonly CinematicManagerBase _manager = new();
    /// <summary>
    /// The character needs a parent because BindObject.CharacterParent moves that object and not
    /// the character itself.
    /// </summary>
    private readonly Animator _character = new SceneObject("Character", new SceneObject("Parent").Transform).Add<Animator>();
    private int _ended;

    public CinematicManagerTests() => _manager.CinematicEnded += () => _ended++;

    [Fact]
    public void The_connection_point_is_laid_onto_the_target()
    {
        var binder = Add(id: 1);
        // The point is shifted and turned by 90 degrees against the binder, so simply giving the
        // binder the target's pose would fail the test.
        var point = binder.ConnectionPoint = new SceneObject("Point", binder.Transform).Transform;
        (point.LocalPosition, point.LocalEulerAngles) = (new(1, 0, 4), new(0, 90, 0));
        var target = new SceneObject("Target").Transform;
        target.SetPose(new(10, 2, 30), Geometry.FromEuler(new(20, 0, 0)));

        _manager.PlayCinematic(1, target);
        Assert.InRange(Vector3.Distance(point.Position, target.Position) + Vector3.Distance(point.Forward, target.Forward), 0, 0.001f);

        // Without a target, RelativePosition and no rotation apply, and the connection point has
        // no influence.
        binder.RelativePosition = new(0, 0, 7);
        _manager.PlayCinematic(1, target: null);
        Assert.Equal((binder.RelativePosition, Quaternion.Identity), (binder.Transform.Position, binder.Transform.Rotation));
    }

    [Fact]
    public void A_skip_leaves_the_end_state_and_ends_the_cinematic_once()
    {
        Add(id: 1, BindObject.CharacterParent);
        var playing = _manager.PlayCinematicAsync(1, null);
        Run(5);
        // While paused, even a long run must not complete the task; it takes the skip to do so.
        _manager.PauseCinematic();
        Run(100);
        Assert.False(playing.IsCompleted);

        _manager.SkipCinematic();
        // The second skip finds nothing playing and must not raise the event again.
        _manager.SkipCinematic();
        Run();

        // X is 1, the end of the clip, although playback was stopped after a few steps.
        Assert.Equal((true, 1, 1f), (playing.IsCompleted, _ended, _character.Transform.Parent!.LocalPosition.X));
    }

    [Fact]
    public void Without_a_vehicle_the_overrides_after_the_vehicle_stay_unbound()
    {
        // The order matters: the vehicle comes first and is missing, which ends the binding, so
        // the parent after it stays where it is.
        Add(id: 1, BindObject.VehicleAnimator, BindObject.CharacterParent);

        Finish(_manager.PlayCinematicAsync(1, null));

        Assert.Equal(Vector3.Zero, _character.Transform.Position);
    }

    [Fact]
    public void A_copy_of_the_character_plays_the_characters_own_clip()
    {
        // The state's clip is found because its name, Agent_Wave_02, contains the part "Wave" that
        // Add puts into the override.
        _character.Controller = new()
        {
            Layers =
            {
                new()
                {
                    States =
                    {
                        new() { Name = "Wave", Clip = Slide("Agent_Wave_02", to: 5) },
                    },
                },
            },
        };
        var binder = Add(id: 1, BindObject.CharacterAnimator);

        _manager.PlayCinematic(1, null);
        _manager.SkipCinematic();

        // The copy hangs below the binder, hence the search among its children. It must bring the
        // controller along, or the clip of the timeline would play and X would be 1.
        Assert.Equal(5, binder.SceneObject.GetInChildren<Animator>()!.Transform.LocalPosition.X);
    }

    private static AnimationClip Slide(string name, float to) =>
        new()
        {
            Name = name,
            Length = 1,
            Tracks = { ClipTrack.Position("", Curve.Linear((0, 0), (1, to)), new(), new()) },
        };

    /// <summary>Adds a cinematic of one second, in which each bound object moves 1 m to the right.</summary>
    private TimelineBinder Add(uint id, params BindObject[] bound)
    {
        var template = SceneObject.Template("Cinematic").Add<Director>();
        var binder = template.SceneObject.Add<TimelineBinder>();
        foreach (var target in bound)
        {
            TimelineClip clip = new()
            {
                DisplayName = "Gesture",
                Length = 1,
                Animation = Slide("Stand-in", to: 1),
            };
            // The stream name and the key of the override are the same text, which ties the track
            // to its object.
            template.Timeline.Tracks.Add(new() { Stream = $"{target}", Clips = { clip } });
            binder.overrides.Add(
                new()
                {
                    Key = $"{target}",
                    Object = target,
                    ClipReplacement = [new() { OriginalClipName = "Gesture", NewClipNamePart = "Wave" }],
                }
            );
        }
        // No vehicle is passed to the builder, which the test of the missing vehicle relies on.
        var director = DirectorBuilder
            .GetBuilder()
            .Camera(new SceneObject("Camera").Add<Camera>())
            .DirectorAsset(template)
            .CharacterAnimator(_character)
            .CharacterTransform(_character.Transform)
            .Build();
        _manager.AddCinematicTimeline(id, director);
        // Returns the binder of the built director, so that tests change the one that plays.
        return director.SceneObject.Get<TimelineBinder>()!;
    }
}
