using Talvo.Art.Modelling;
using static Talvo.Art.Figures.Agents.AgentJoint;

namespace Talvo.Art.Figures.Agents;

/// <summary>The base shapes from which an agent's clothes are modelled.</summary>
public static class AgentBody
{
    /// <summary>Chest, shoulders and the lower jacket, without arms.</summary>
    public static readonly Solid Trunk = Solids
        .Capsule(new(0, 1.05f, 0), new(0, 1.255f, 0), 0.120f, 0.184f)
        .Flattened(0.68f)
        .With(Solids.Capsule(new(-0.160f, 1.312f, -0.005f), new(0.160f, 1.312f, -0.005f), 0.070f, 0.070f), 0.07f)
        .With(Solids.Capsule(new(0, 1.03f, 0), new(0, 0.79f, 0), 0.124f, 0.210f).Flattened(0.76f), 0.05f);

    public static readonly Solid Sleeves = Limb(RightArm, 0.070f, 0.057f, 0.056f).OnBothSides();

    public static readonly Solid RightLeg = Limb(RightThigh, 0.085f, 0.067f, 0.055f);

    /// <summary>A limb from its first joint through the middle joint to the hand or foot.</summary>
    private static Solid Limb(AgentJoint upper, float top, float middle, float end)
    {
        var (from, over, to) = (AgentSkeleton.PositionOf(upper), AgentSkeleton.PositionOf(upper + 1), AgentSkeleton.PositionOf(upper + 3));
        return Solids.Capsule(from, over, top, middle).With(Solids.Capsule(over, to, middle, end), 0.03f);
    }
}
