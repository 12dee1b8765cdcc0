/*
 * Models both fists and their cuffs at the wrist joints. AddHands runs AddHand once per side, and
 * AddHand merges palm, fingers and thumb into one solid before it adds the cuff as a separate
 * tube. Both are placed through At, whose axes are a diagonal down and outwards, the Z axis, and a
 * diagonal down and inwards.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private void AddHands()
    {
        AddHand(-1, AgentJoint.LeftHand);
        AddHand(1, AgentJoint.RightHand);
    }

    /// <summary>A loose fist with the thumb in front, and the cuff. Gloves have the colour of the boots.</summary>
    private void AddHand(int side, AgentJoint hand)
    {
        var wrist = AgentSkeleton.PositionOf(hand);
        var down = Vector3.Normalize(new(side, -1, 0));
        var palm = Vector3.Normalize(new(-side, -1, 0));
        var fist = Solids
            .Capsule(wrist, At(0.05f), 0.033f, 0.040f)
            .With(Solids.Capsule(At(0.060f, front: -0.020f), At(0.060f, front: 0.020f), 0.038f, 0.036f), 0.03f);
        for (var finger = 0; finger < 4; finger++)
        {
            // The length peaks near finger 1.4, so finger 1 reaches 0.0904 and finger 3 only
            // 0.0856.
            var (length, front) = (0.092f - 0.004f * MathF.Abs(finger - 1.4f), -0.036f + finger * 0.0235f);
            fist = fist.With(Solids.Capsule(At(length, front), At(length - 0.03f, front, 0.030f), 0.0175f, 0.015f), 0.004f);
        }
        fist = fist.With(Solids.Capsule(At(0.035f, 0.042f), At(0.082f, 0.050f, 0.022f), 0.020f, 0.017f), 0.014f);
        AddSolid(fist, Pick(170, 850), WearsSuit ? _look.Skin : _look.Shoes, _ => AgentSkin.Of(hand), 0.012f, 0.0075f);

        var cuff = new MeshBuilder();
        cuff.AddTube(
            [At(-0.05f), At(-0.045f), At(-0.004f), At(0.002f)],
            along => along is < 0.1f or > 0.9f ? 0.034f : 0.050f,
            Pick(10, 18),
            _look.Outfit == Outfit.Catsuit ? _look.Signal : _look.Shirt
        );
        // AgentJoint lists each forearm directly before its hand, so hand - 1 makes the cuff
        // follow the forearm.
        _mesh.Add(cuff, _ => AgentSkin.Of(hand - 1));

        Vector3 At(float length, float front = 0, float inwards = 0) => wrist + down * length + Vector3.UnitZ * front + palm * inwards;
    }
}
