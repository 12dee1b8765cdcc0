using Talvo.Art.Modelling;
using Talvo.Art.Pigeons;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Cinematics;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Gear.Pigeons;

/// <summary>
/// The meshes of one pigeon, made with <see cref="Pigeon"/>, and the clips that fit all pigeons. It takes three draw calls.
/// </summary>
internal sealed class PigeonModel(string name, MeshBuilder body, MeshBuilder wing, Material material)
{
    /// <summary>The animated child of a pigeon, which holds the body and the wings.</summary>
    public const string BodyName = "Body";

    private readonly Mesh _body = body.ToMesh(name);
    private readonly Mesh _wing = wing.ToMesh($"{name} wing");

    /// <summary>Adds a pigeon that faces +z, and returns the animator on its root.</summary>
    public Animator AddTo(Transform parent, AnimatorController controller)
    {
        var animator = new SceneObject("Pigeon", parent).Add<Animator>();
        animator.Controller = controller;
        var trunk = AddMesh(BodyName, animator.Transform, _body, material);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var shoulder = new SceneObject(ShoulderName(side), trunk).Transform;
            shoulder.LocalPosition = Pigeon.Shoulder * new Vector3(side, 1, 1);
            shoulder.LocalEulerAngles = new(-Pigeon.Pitch, 0, 0);
            AddMesh("Wing", shoulder, _wing, material).LocalScale = new(side, 1, 1);
        }
        return animator;
    }

    /// <summary>Creates a looping clip of wing beats. Both functions take the clip's progress from 0 to 1.</summary>
    /// <param name="angles">The body's Euler angles in degrees.</param>
    /// <param name="effort">1 for full beats, which is the default; 0 for gliding.</param>
    public static AnimationClip Flap(string name, float length, int beats, Func<float, Vector3> angles, Func<float, float>? effort = null)
    {
        var clip = new AnimationClip
        {
            Name = name,
            Length = length,
            Loops = true,
        };
        clip.Move(BodyName, at => new(0, -0.04f * Beat(at, lag: 0.1f), 0)).Rotate(BodyName, at => angles(at / length));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            clip.Rotate(
                $"{BodyName}/{ShoulderName(side)}/Wing",
                at => new(-12 - 16 * Beat(at, lag: 0.25f), side * 10 * Beat(at, lag: -0.25f), side * (12 + 44 * Beat(at, lag: 0)))
            );
        return clip;

        // The wing's position: 1 at the top of the stroke and -1 at the bottom. The lag is a fraction of a beat.
        float Beat(float at, float lag) => MathF.Cos(MathF.Tau * (at / length * beats - lag)) * (effort?.Invoke(at / length) ?? 1);
    }

    /// <summary>Creates a controller that plays the first clip. Each clip has a trigger of its name that switches to it.</summary>
    public static AnimatorController Controller(params AnimationClip[] clips)
    {
        var (controller, layer) = (new AnimatorController { Name = clips[0].Name }, new AnimatorLayer());
        controller.Layers.Add(layer);
        foreach (var clip in clips)
        {
            controller.Parameters.Add(new(clip.Name, ParameterKind.Trigger));
            layer.FromAnyStateTo(layer.State(clip.Name, clip), 0.1f, new Condition(clip.Name, Comparison.Set));
        }
        return controller;
    }

    private static string ShoulderName(int side) => side < 0 ? "Left shoulder" : "Right shoulder";
}
