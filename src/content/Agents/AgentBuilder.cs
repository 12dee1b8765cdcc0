using Talvo.Art.Figures.Agents;
using Talvo.Art.LaneObjects;
using Talvo.Art.Sounds;
using Talvo.Character;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Agents.Clips;
using Talvo.Content.Gear.Effects;
using Talvo.Content.Sounds;
using Talvo.Effects;
using Talvo.Rendering;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Agents;

/// <summary>Binds an agent's mesh to the skeleton. A new variant only needs another <see cref="AgentLook"/>.</summary>
internal static class AgentBuilder
{
    /// <summary>The child of an agent that renders its mesh.</summary>
    public const string BodyName = "Body";

    /// <summary>The inactive child of a runner that cinematics show in place of its body.</summary>
    public const string CinematicBodyName = "Cinematic body";

    /// <summary>Builds the in-run model, with the animator on the root.</summary>
    public static SceneObject BuildRunner(string name, Mesh mesh, Material material, AnimatorController animator)
    {
        var runner = SceneObject.Template(name);
        runner.Add<Animator>().Controller = animator;
        AddBody(runner.Transform, mesh, material);
        return runner;
    }

    public static void AddCinematicBody(SceneObject runner, Mesh mesh)
    {
        var body = runner.Transform.GetChild(BodyName)!.SceneObject.Get<SkinnedMeshRenderer>()!;
        var cinematic = new SceneObject(CinematicBodyName, runner.Transform) { IsActive = false }.Add<SkinnedMeshRenderer>();
        (cinematic.SharedMesh, cinematic.SharedMaterial, cinematic.Bones) = (mesh, body.SharedMaterial, body.Bones);
    }

    /// <summary>Adds footstep sounds, effects and a shadow to a runner. The gadget is added separately.</summary>
    public static void Equip(SceneObject runner, GameSounds sounds, AgentEffects effects, Material shadow)
    {
        effects.AddTo(runner);
        effects.AddClipEffects(runner);
        runner.Add<ActorReviveEffectTarget>()._reviveEffectTarget = runner.FindInChildren(nameof(AgentJoint.Spine))!.Transform;
        var footsteps = runner.Add<FootstepSoundPlayer>();
        footsteps.audioSource = runner.Add<AudioSource>();
        footsteps.audioSource.PitchVariation = 0.06f;
        footsteps.audioClips = [sounds[GameSound.Footstep]];
        footsteps.footStepTime = RunClips.Stride / 2;
        footsteps.landingSound = sounds[GameSound.Land];
        AddMesh("Shadow", runner.Transform, SoftQuads.RoundShadow(1.25f, 0.85f, 0.55f).ToMesh("Runner shadow"), shadow)
            .SceneObject.Add<GroundShadow>()
            .IsMoving = true;
        FallenShadow.AddTo(runner, shadow);
    }

    /// <summary>
    /// Adds the skeleton and the renderer of a mesh, and returns the joints. The renderer has no children, so deactivating it affects
    /// nothing else.
    /// </summary>
    public static Transform[] AddBody(Transform parent, Mesh mesh, Material material)
    {
        var skeleton = AgentSkeleton.Skeleton;
        var joints = new Transform[skeleton.Joints.Count];
        for (var i = 0; i < joints.Length; i++)
        {
            var above = skeleton.Joints[i].Parent;
            joints[i] = AddPoint(skeleton.Joints[i].Name, above < 0 ? parent : joints[above], skeleton.OffsetOf(i));
        }
        var body = new SceneObject(BodyName, parent).Add<SkinnedMeshRenderer>();
        body.SharedMesh = mesh;
        body.SharedMaterial = material;
        body.Bones = joints;
        return joints;
    }
}
