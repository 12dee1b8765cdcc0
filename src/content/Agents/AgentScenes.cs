/*
 * Builds two scenes for looking at the agents outside the game, from what AgentTemplates has made.
 * AddTo waits for those templates, swaps their animators for ones that cycle through the clips,
 * and hands the objects to the content builder. Camera and PassingRoad build the surroundings; in
 * the run scene the runner stays in place and the road moves towards the camera to suggest
 * running.
 */
using Talvo.Art.Modelling;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Building;
using Talvo.Content.Scenes;

namespace Talvo.Content.Agents;

/// <summary>
/// Preview scenes for agents. "Agent" plays all run animations from the run camera's position over a scrolling road; "AgentMenu" shows the
/// menu models side by side.
/// </summary>
internal sealed class AgentScenes : IContentProvider
{
    private const float RunSpeed = 12;
    private const float Stripe = 0.75f;

    public async Task AddTo(ContentBuilder content)
    {
        var agents = await content.Of<AgentTemplates>();
        var runner = AgentBuilder.BuildRunner("Runner", agents.RunMesh, agents.Material, PreviewAnimator.Of(agents.RunnerAnimator));
        content.AddPreviewScene("Agent", Camera(new(0, 3.35f, -5.7f), new(0, 1.15f, 6), 60), PassingRoad(), runner);

        content.AddPreviewScene("AgentMenu", [Camera(new(0, 1.5f, -15), new(0, 1.05f, 0), 9), .. agents.MenuFigures.Select(LineUp)]);
    }

    private static SceneObject LineUp(SceneObject template, int index)
    {
        const float spacing = 1.2f;
        var figure = Objects.Instantiate(template);
        // Centres the row on x = 0: with five agents, index 0 is at (0 - 2) * 1.2 = -2.4 and index
        // 4 at 2.4. Dividing by 2f keeps the half step that an even number of agents needs.
        figure.Transform.LocalPosition = new((index - (AgentRoster.All.Count - 1) / 2f) * spacing, 0, 0);
        figure.Transform.LocalEulerAngles = new(0, 180, 0);
        var animator = figure.GetInChildren<Animator>(includeInactive: true)!;
        animator.Controller = PreviewAnimator.Of(animator.Controller!);
        return figure;
    }

    internal static SceneObject Camera(Vector3 eye, Vector3 target, float fieldOfView)
    {
        var camera = SceneObject.Template("Camera").Add<Camera>();
        camera.Transform.LocalPosition = eye;
        // The direction depends on the camera's position, which is why that is set first.
        camera.Transform.LookAt(target);
        camera.FieldOfView = fieldOfView;
        camera.Clear = CameraClear.Color;
        camera.ClearColor = new(0.43f, 0.66f, 0.9f);
        return camera.SceneObject;
    }

    internal static SceneObject PassingRoad()
    {
        var stripes = new MeshBuilder();
        for (var i = -14; i < 60; i++)
        {
            // Comparing with 0 also works for the negative stripes, where -13 % 2 is -1.
            var shade = i % 2 == 0 ? 0.86f : 0.8f;
            stripes.AddPanel(
                new(-2.3f, 0, i * Stripe),
                new(2.3f, 0, i * Stripe),
                new(2.3f, 0, (i + 1) * Stripe),
                new(-2.3f, 0, (i + 1) * Stripe),
                new(shade, shade * 0.92f, shade * 0.82f)
            );
        }
        var road = SceneObject.Template("Road");
        var renderer = road.Add<MeshRenderer>();
        renderer.SharedMesh = stripes.ToMesh("Road");
        renderer.SharedMaterial = new(Shaders.Building) { Name = "Road" };

        var still = new Curve(new CurveKey(0, 0));
        // One loop takes 2 * 0.75 / 12 = 0.125 seconds and moves the road by -1.5, exactly one
        // light and one dark stripe, so the jump back to the start can't be seen.
        var pass = new AnimationClip
        {
            Name = "Pass",
            Length = 2 * Stripe / RunSpeed,
            Loops = true,
        };
        pass.Tracks.Add(ClipTrack.Position("", still, still, Curve.Linear((0, 0), (pass.Length, -2 * Stripe))));
        var player = road.Add<ClipPlayer>();
        player.DefaultClip = pass;
        player.PlaysOnEnable = true;
        return road;
    }
}
