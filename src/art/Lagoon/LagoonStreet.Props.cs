using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Lagoon;

public sealed partial class LagoonStreet
{
    /// <summary>Adds an awning above the shop window or door on the left that is nearest to a distance.</summary>
    public void AddAwning(int kind, float distance)
    {
        var place = _awningPlaces.MinBy(place => MathF.Abs(place.X - distance));
        Put(Awning.Build(kind, 2.5f), LeftWall, place.Y, place.X);
    }

    public void AddBalcony(float width, float height, float z) => PutDetail(Balcony.Build(width), Pose.At(LeftWall, height, z));

    public void PutOnPavement(MeshBuilder model, float x, float z) => PutDetail(model, Pose.At(x, PavementHeight, z));

    public void PutBoat(Boat boat, float x, float z, float yaw) => PutDetail(boat.Build(), Pose.At(x, WaterLevel, z, yaw));

    /// <summary>Adds lamps along the quay.</summary>
    public void AddLamps(params ReadOnlySpan<float> places)
    {
        foreach (var z in places)
            Put(StreetLamp.Build(), 2.72f, 0, z);
    }

    /// <summary>
    /// Adds mooring posts in two colours, each with a bollard on the quay. The posts stand beyond the boats at the quay, because a post in
    /// front of a boat seems to stand in it.
    /// </summary>
    public void AddMooring(params ReadOnlySpan<(float Z, int Kind)> places)
    {
        foreach (var (z, kind) in places)
        {
            var post = kind == 0 ? MooringPost.Build(Color.Hex("2F74C9")) : MooringPost.Build(Color.Hex("20A39A"), 3.1f);
            PutDetail(post, Pose.At(5.7f, 0, z, roll: -2));
            PutDetail(Bollard.Build(), Pose.At(2.74f, 0, z + 1.6f));
        }
    }

    public void AddPennants(float z, float lowest) => Put(Pennants.Build(AcrossStreet(z, lowest)));

    public void AddLights(float z, float lowest) => Put(LightString.Build(AcrossStreet(z, lowest)));

    /// <summary>A rope from the houses on the left to the far bank.</summary>
    private static Rope AcrossStreet(float z, float lowest) => new(new(LeftWall, lowest + 1.4f, z), new(FarBank, lowest + 1, z + 4), 1.5f);

    public void PutTree(float x, float z, float yaw = 0)
    {
        Put(Tree.BuildTrunk(), x, PavementHeight, z);
        var crown = new MeshBuilder().Add(Tree.Crown.Value, Pose.At(x, PavementHeight, z, yaw));
        PutFoliage(crown.AddFringe(28, LagoonAtlas.Leaves.Part(0.2f, 0.2f, 0.3f, 0.3f)), Matrix4x4.Identity);
    }

    public void PutPlantPot(float x, float z, float ground = PavementHeight)
    {
        PutDetail(PlantPot.BuildPot(), Pose.At(x, ground, z));
        PutDetailFoliage(PlantPot.Bush.Value, Pose.At(x, ground, z));
    }
}
