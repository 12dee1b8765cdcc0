using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Props;

/// <summary>
/// A round tree in a stone ring, about 6 m high. The crown has a light gradient because ray-traced light would look spotty on it.
/// </summary>
public static class Tree
{
    private const int CrownTriangles = 260;

    private static readonly Color Leaf = Color.Hex("6FBF58");
    private static readonly Color SunnyLeaf = Color.Hex("A5DB63");

    /// <summary>The crown is expensive to build, so all trees share it.</summary>
    public static readonly Lazy<MeshBuilder> Crown = new(() => MeshBuilder.Cached("lagoon/crown", BuildCrown));

    private static MeshBuilder BuildCrown()
    {
        var solid = Solids
            .Ball(new(0, 4.1f, 0), 1.35f)
            .With(Solids.Ball(new(0.95f, 3.7f, 0.3f), 0.95f), 0.3f)
            .With(Solids.Ball(new(-0.95f, 3.8f, -0.2f), 1), 0.3f)
            .With(Solids.Ball(new(0.2f, 4.9f, -0.3f), 0.9f), 0.3f)
            .With(Solids.Ball(new(-0.1f, 3.7f, -0.95f), 0.85f), 0.3f);
        var fine = SolidMesher.Build(
            solid,
            new(-2.3f, 2.4f, -2.3f),
            new(2.3f, 6.2f, 2.3f),
            0.14f,
            (_, normal) => Leaf.Mix(SunnyLeaf, Math.Clamp(normal.Y * 0.6f + normal.X * 0.3f + 0.3f, 0, 1))
        );
        var crown = MeshSimplifier.Reduce(fine, CrownTriangles, solid);
        crown.LightByHeight();
        return crown.Sway(position => new((position.Y - 2.4f) * 0.02f, 0, 0));
    }

    public static MeshBuilder BuildTrunk()
    {
        var trunk = new MeshBuilder();
        trunk.AddTube([new(0, 0, 0), new(0.06f, 1.4f, 0), new(-0.04f, 3.2f, 0)], t => 0.2f - 0.08f * t, 7, Color.Hex("9A6A50"));
        trunk.AddLathe(
            [new(0.95f, 0), new(0.95f, 0.42f), new(0.75f, 0.42f), new(0.75f, 0.3f)],
            8,
            StreetColors.PaleStone,
            isFaceted: true,
            firstAngle: 22.5f
        );
        trunk.AddLathe([new(0.75f, 0.3f), new(0, 0.36f)], 8, Color.Hex("7A5A4A"), firstAngle: 22.5f);
        return trunk;
    }
}
