using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Gear.Pigeons;

/// <summary>The support pigeons: copies of the pigeon pickups without pickup script, collider and shadow.</summary>
internal sealed class PigeonTemplates : IContentProvider
{
    public static string NameOf(PigeonType type) => $"{type}";

    public async Task AddTo(ContentBuilder content)
    {
        var laneObjects = await content.Of<LaneObjects>();
        foreach (var type in (PigeonType[])[PigeonType.PigeonMurtle, PigeonType.PigeonSkellow, PigeonType.PigeonPipsa])
        {
            var pigeon = Objects.Instantiate(laneObjects[$"LO_{type}"]);
            pigeon.Name = NameOf(type);
            Objects.DestroyNow(pigeon.Get<LaneObjectPigeon>());
            Objects.DestroyNow(pigeon.Get<SphereCollider>());
            Objects.DestroyNow(pigeon.FindInChildren("Shadow"));
            content.Bundle("common").Add(pigeon);
        }
    }
}
