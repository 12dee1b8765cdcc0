/*
 * Builds the meshes of the boss and the escort once, and assembles them into models below whatever
 * parent the fight or a cinematic passes in. AddTo has to finish first, because the instance
 * methods take meshes, materials and effects from the fields that it fills. AddBoss creates a
 * hierarchy of named parts, and Animate writes tracks that find those parts by name, so a part
 * must be renamed in both.
 */
using Talvo.Art;
using Talvo.Art.Bosses;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Art.Sounds;
using Talvo.Content.Agents.Animators;
using Talvo.Content.Building;
using Talvo.Content.Cinematics;
using Talvo.Content.Environments;
using Talvo.Content.Gear.Effects;
using Talvo.Content.Gear.Pigeons;
using Talvo.Rendering;
using static Talvo.Content.Bosses.BossParts;
using static Talvo.Content.Building.TemplateParts;
using static Talvo.Content.Cinematics.Keyframes;

namespace Talvo.Content.Bosses;

/// <summary>The models of the boss and the escort pigeons, for the fight and its cinematics.</summary>
internal sealed class BossModels : IContentProvider
{
    public const string HatPath = "Body/Head/Hat";
    public const int WorstDamage = 3;
    private const float EscortScale = 0.95f;

    private static readonly Func<MeshBuilder>[] Parts = [Drosk.BuildBody, Drosk.BuildHead, Drosk.BuildJaw, Drosk.BuildHat, Drosk.BuildArm];
    private static readonly (string Back, string Tips)[] Plumages = [("4A78E0", "1C2E66"), ("F4F8FF", "2A4AA8")];

    /// <summary>
    /// Keyed by build method. Delegates of the same static method are equal, so AddPart finds the
    /// mesh when it is passed Drosk.BuildHead, for example. A part that is missing from Parts makes
    /// that lookup throw.
    /// </summary>
    private readonly Dictionary<Func<MeshBuilder>, Mesh> _meshes = [];
    private LaneObjectMaterials _materials = null!;
    private EffectFactory _effects = null!;
    private PigeonModel[] _pigeons = [];

    public static int PigeonKinds => Plumages.Length;

    public async Task AddTo(ContentBuilder content)
    {
        (_materials, _effects) = (await content.Of<LaneObjectMaterials>(), await content.Of<EffectFactory>());
        foreach (var (part, mesh) in Parts.Zip(await content.Make("Building the boss", Parts, build => build())))
            _meshes[part] = mesh.ToMesh($"Drosk {_meshes.Count}");
        var pigeons = await content.Make(
            "Building the escort",
            Plumages,
            plumage => BossGear.BuildEscort(Color.Hex(plumage.Back), Color.Hex(plumage.Tips))
        );
        _pigeons = [.. pigeons.Select((meshes, kind) => new PigeonModel($"Escort {kind}", meshes.Body, meshes.Wing, _materials.Figure))];
    }

    /// <summary>Adds tracks for the boss below the object at <paramref name="root"/>, a path that is empty or ends with a slash.</summary>
    public static AnimationClip Animate(AnimationClip clip, string root, Func<float, BossPose> pose) =>
        clip.Move($"{root}Body", at => new(0, pose(at).Lift, 0))
            .Rotate($"{root}Body", at => pose(at).Body)
            .Rotate($"{root}Body/Head", at => pose(at).Head)
            .Rotate($"{root}Body/Head/Jaw", at => new(pose(at).Jaw, 0, 0))
            .Move($"{root}{HatPath}", at => Drosk.Crown + Vector3.UnitY * pose(at).Hat)
            .Rotate($"{root}Body/Left arm", at => new(-pose(at).LeftArm.X, 0, -pose(at).LeftArm.Y))
            .Rotate($"{root}Body/Right arm", at => new(-pose(at).RightArm.X, 0, pose(at).RightArm.Y));

    /// <summary>Adds the boss, facing +z, and returns its body.</summary>
    public Transform AddBoss(Transform parent)
    {
        var body = AddPart("Body", parent, Drosk.BuildBody, default);
        var head = AddPart("Head", body, Drosk.BuildHead, Drosk.Neck);
        AddPart("Jaw", head, Drosk.BuildJaw, Drosk.JawHinge);
        // Only the tilt is set here. The height comes from Animate, whose track moves the hat to
        // Drosk.Crown plus the pose's Hat value.
        AddHat(head).LocalEulerAngles = new(-4, 0, -10);
        foreach (var (name, side) in (ReadOnlySpan<(string, int)>)[("Left", -1), ("Right", 1)])
        {
            // Turns the right side's positions and arm mesh into the left side's. The scale does
            // not mirror the arm's rotation, which is why Animate gives the outward swing opposite
            // signs.
            var mirror = new Vector3(side, 1, 1);
            AddPart($"{name} arm", body, Drosk.BuildArm, Drosk.Shoulder * mirror).LocalScale = mirror;
            // Only the right jet has the rocket sound, so it is not doubled.
            _effects.AddLoop(
                AddPoint($"{name} jet", body, Drosk.Nozzle * mirror).SceneObject,
                side > 0 ? GameSound.Rockets : null,
                BossEmitters.Jet
            );
        }
        // The shadow hangs on the parent and not on the body, so the pose's lift and lean do not
        // move it.
        var shadow = AddMesh("Shadow", parent, SoftQuads.RoundShadow(3, 1.8f, 1).ToMesh("Boss shadow"), _materials.Shadow);
        shadow.SceneObject.Add<GroundShadow>().IsMoving = true;
        return body;
    }

    /// <summary>Adds an inactive effect to the boss's body. By level, one rocket of the pack smokes, then both, then both burn.</summary>
    public SceneObject AddDamage(Transform body, int level)
    {
        // Inactive at first, so a caller can prepare all levels and later just switch them on.
        var damage = new SceneObject($"Damage {level}", body) { IsActive = false };
        foreach (var side in level == 1 ? (int[])[1] : [-1, 1])
        {
            // The smoke leaves in line with the nozzle, but at a height of 1 m in the body's
            // space.
            var tip = AddPoint("Tip", damage.Transform, new(side * Drosk.Nozzle.X, 1, Drosk.Nozzle.Z));
            _effects.AddLoop(
                tip.SceneObject,
                sound: null,
                level < WorstDamage ? [BossEmitters.Smoke] : [BossEmitters.Smoke, BossEmitters.Flames]
            );
        }
        return damage;
    }

    public Transform AddHat(Transform parent) => AddPart("Hat", parent, Drosk.BuildHat, default);

    /// <summary>Adds the pigeon of a slot, with the triggers "Fly", "Attack" and "Damage", and returns its animator.</summary>
    public Animator AddPigeon(Transform parent, int slot)
    {
        // Slots 0 and 2 get the first plumage, 1 and 3 the second. In Formation that is one
        // plumage for each side.
        var kind = slot % PigeonKinds;
        // One whole sway per clip, so the loop closes without a jump. The first kind beats its
        // wings 3 times a second and the second 3.5 times, so they do not flap in step.
        var fly = PigeonModel.Flap("Fly", length: 2, beats: 6 + kind, progress => new(0, 0, 7 * Wave(progress, 1)));
        // Half a sine wave: the pigeon tips by 40 degrees in mid-clip and is level again at the
        // end.
        var recoil = PigeonModel.Flap("Attack", length: 0.5f, beats: 3, progress => new(-40 * Wave(progress, 0.5f), 0, 0));
        var tumble = PigeonModel.Flap("Damage", length: 0.6f, beats: 4, progress => new(-30, 360 * progress, 35));
        var animator = _pigeons[kind].AddTo(parent, PigeonModel.Controller(fly, recoil, tumble));
        var states = animator.Controller!.Layers[0].States;
        // States follow the order of the clips passed above, so this leads from the attack back to
        // flying. BossTemplates relies on the same order when it takes the damage clip from index
        // 2.
        states[1].Then(states[0], 0.1f);
        animator.Transform.LocalScale = new(EscortScale);
        return animator;
    }

    private Transform AddPart(string name, Transform parent, Func<MeshBuilder> part, Vector3 joint) =>
        AddMesh(name, parent, _meshes[part], _materials.Figure, joint);
}
