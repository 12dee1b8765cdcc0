using Talvo.Art;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Gear.Pigeons;

/// <summary>The pigeons that help, each in a plumage of its own. They are the one that waits on the road, let loose.</summary>
internal sealed class PigeonTemplates : IContent
{
    private static readonly (PigeonType Type, Color Plumage)[] Pigeons =
    [
        (PigeonType.PigeonDravel, Color.White),
        (PigeonType.PigeonMurtle, Color.Hex("B8FFB0")),
        (PigeonType.PigeonSkellow, Color.Hex("FFC890")),
        (PigeonType.PigeonPipsa, Color.Hex("FFB4DC")),
    ];

    public static string NameOf(PigeonType type) => $"{type}";

    public async Task AddTo(ContentBuilder content)
    {
        var waiting = (await content.Of<LaneObjects>())["LO_Pigeon"];
        foreach (var (type, plumage) in Pigeons)
        {
            var pigeon = Objects.Copy(waiting);
            pigeon.Name = NameOf(type);
            Objects.DestroyNow(pigeon.Get<LaneObjectPigeon>());
            Objects.DestroyNow(pigeon.Get<SphereCollider>());
            Objects.DestroyNow(pigeon.FindBelow("Shadow"));
            var feathers = new Material(Shaders.Figure) { Name = pigeon.Name };
            feathers.Values.Set("_Color", plumage);
            var parts = new List<MeshRenderer>();
            pigeon.GetAllBelow(parts);
            foreach (var part in parts)
                part.SharedMaterial = feathers;
            content.Bundle("common").Add(pigeon);
        }
    }
}
