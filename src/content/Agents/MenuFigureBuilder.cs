/*
 * Assembles an agent's menu figure as a template: a root, below it the animated character with its
 * body, and on the joints the eyelids and gadget. AddBody returns the joints as an array indexed
 * by AgentJoint, and everything attached later relies on that order. Blinking runs on its own
 * ClipPlayer, apart from the Animator that moves the body.
 */
using Talvo.Art.Figures.Agents;
using Talvo.Art.Gear;
using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;
using Talvo.Definitions;
using static Talvo.Content.Building.TemplateParts;

namespace Talvo.Content.Agents;

/// <summary>Builds the high-detail menu model of an agent, which blinks and shows off its gadget.</summary>
internal static class MenuFigureBuilder
{
    private const float BlinkSeconds = 0.12f;

    public static SceneObject Build(
        string name,
        Mesh mesh,
        Material material,
        AnimatorController animator,
        GadgetType gadget,
        AgentLook look
    )
    {
        var figure = SceneObject.Template(name);
        var character = new SceneObject("GUI_character", figure.Transform);
        character.Add<Animator>().Controller = animator;
        var joints = AgentBuilder.AddBody(character.Transform, mesh, material);
        // A look without eyelids gives null here, and the figure then has no blink object.
        if (AgentFigure.MakeEyelids(look) is { } eyelids)
            AddBlink(joints[(int)AgentJoint.Head], eyelids, material);

        // Gadget types not listed add nothing to the figure.
        switch (gadget)
        {
            case GadgetType.Vacuum_01:
                // Pose.At yields a matrix here; it is not the body pose of the Posing namespace,
                // which this file does not import.
                Hold(Suitcase.Build(), Pose.At(0, -0.31f, 0, yaw: 242, scale: 0.72f));
                break;
            case GadgetType.FlameThrowerUmbrella_01:
                Hold(FlameUmbrella.BuildFurled(), Pose.At(0, -0.06f, -0.02f));
                break;
            case GadgetType.FreezeGun_01:
                Hold(FreezeGun.Build(), Pose.At(-0.025f, -0.05f, 0.01f, pitch: 90, scale: 0.8f));
                break;
            case GadgetType.Glide_01:
                // The wings are skinned to the same joints as the body, so they follow its
                // animation without clips of their own.
                var wings = new SceneObject("Wings", character.Transform).Add<SkinnedMeshRenderer>();
                (wings.SharedMesh, wings.SharedMaterial, wings.Bones) = (GlideWings.Make(look, detail: 5), material, joints);
                break;
        }

        return figure;

        // The placement is built into the prop's vertices, so the object in the hand needs no
        // offset.
        void Hold(MeshBuilder prop, Matrix4x4 pose) =>
            AddMesh("Prop", joints[(int)AgentJoint.RightHand], new MeshBuilder().Add(prop, pose).ToMesh("Prop"), material);
    }

    private static void AddBlink(Transform head, Mesh eyelids, Material material)
    {
        var blink = new SceneObject("Blink", head);
        // Cancels the head's rest position, so eyelids modelled in the coordinates of the whole
        // figure sit on the face and still follow the head.
        blink.Transform.LocalPosition = -AgentSkeleton.PositionOf(AgentJoint.Head);
        // Only this child is switched on and off. The player sits on its parent, which stays
        // active and keeps the clip running.
        AddMesh(eyelids.Name, blink.Transform, eyelids, material).SceneObject.IsActive = false;
        float[] times = [1.7f, 4.9f, 5.25f, 8.6f];
        // Each time gives a pair of steps, for example shut at 1.7 and open at 1.82. Times must
        // rise and lie more than BlinkSeconds apart; 4.9 and 5.25 make a double blink.
        var isShut = Curve.Steps([(0, 0), .. times.SelectMany(time => new[] { (time, 1f), (time + BlinkSeconds, 0f) })]);
        var player = blink.Add<ClipPlayer>();
        player.PlaysOnEnable = true;
        player.DefaultClip = new()
        {
            Name = "Blink",
            Length = 10,
            Loops = true,
            Tracks = { ClipTrack.Of<SceneObject>(eyelids.Name, nameof(SceneObject.IsActive), isShut) },
        };
    }
}
