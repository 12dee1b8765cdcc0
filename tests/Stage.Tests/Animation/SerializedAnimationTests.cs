/*
 * Checks that an animated object still works after being written to a bundle and read back.
 * MakeFigure builds a template with an animator and a clip player, and the test runs the same
 * steps on a copy of that template and on a copy of the one loaded from the file. Testing both
 * shows whether a failure comes from the figure itself or from storing it.
 */
namespace Stage.Tests.Animation;

public sealed class SerializedAnimationTests : StageTest
{
    [Fact]
    public void Animation_survives_serialization()
    {
        var template = MakeFigure();
        var file = Path.GetTempFileName();
        var writer = new BundleWriter("figures");
        writer.Add("figure", template);
        writer.Write(file, new Dictionary<StageObject, string>());
        var deserialized = AssetBundle.Open(file)!.Load<SceneObject>("figure")!;

        foreach (var figure in new[] { Objects.Instantiate(template), Objects.Instantiate(deserialized) })
        {
            var animator = figure.Get<Animator>()!;
            // This value serves twice: it exceeds 0.2, so the transition to exit fires, and it
            // mixes the two clips in equal parts, which gives x = (0 + 2) / 2 = 1.
            animator.SetFloat("Side", 0.5f);
            Run();
            Assert.Equal(1, figure.Transform.LocalPosition.X, 0.001f);
            Assert.Equal("exit", animator.GetState()!.Name);
            figure.Get<ClipPlayer>()!.Play("grow");
            // At speed 2, 0.1 seconds cover 0.2 of the clip, where the scale reaches 2.
            Run(1, 0.1f);
            Assert.Equal(2, figure.Transform.LocalScale.X, 0.001f);
        }
        File.Delete(file);
    }

    private static SceneObject MakeFigure()
    {
        var right = new AnimationClip
        {
            Name = "right",
            Length = 1,
            Tracks = { ClipTrack.Position("", Curve.Steps((0, 2)), new(), new()) },
        };
        // The empty curves evaluate to 0, so this clip holds the figure at the origin.
        var left = new AnimationClip
        {
            Name = "left",
            Length = 1,
            Tracks = { ClipTrack.Position("", new(), new(), new()) },
        };
        // The layer starts in enter by name although exit is listed first. That state has no clip,
        // only a behaviour whose class is private to this test.
        var layer = new AnimatorLayer
        {
            DefaultState = "enter",
            States =
            {
                new()
                {
                    Name = "exit",
                    Blend = new() { ParameterX = "Side", Clips = { (left, 0, 0), (right, 1, 0) } },
                },
                new() { Name = "enter", Behaviours = { new EmptyStateBehaviour() } },
            },
            FromAnyState =
            {
                new() { To = "exit", When = { ("Side", Comparison.Greater, 0.2f) } },
            },
        };
        var grow = Curve.Linear((0, 1), (0.2f, 2));
        var figure = SceneObject.Template("figure");
        figure.Add<Animator>().Controller = new() { Parameters = { new("Side", ParameterKind.Float) }, Layers = { layer } };
        var state = figure
            .Add<ClipPlayer>()
            .Add(
                new()
                {
                    Name = "grow",
                    Length = 10,
                    Tracks = { ClipTrack.Of<Transform>("", nameof(Transform.LocalScale), grow, grow, grow) },
                }
            );
        // Set on the player's state and not on the clip, so the speed has to be stored with the
        // component.
        state.Speed = 2;
        return figure;
    }

    private sealed class EmptyStateBehaviour : StateBehaviour;
}
