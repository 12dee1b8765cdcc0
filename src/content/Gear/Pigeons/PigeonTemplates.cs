using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Definitions;
using Talvo.Track;

namespace Talvo.Content.Gear.Pigeons;

/// <summary>The support pigeons: copies of the pigeon pickups without pickup script, collider and shadow.</summary>
internal sealed class PigeonTemplates : IContent
{
    public static string NameOf(PigeonType type) => $"{type}";

    public async Task AddTo(ContentBuilder content)
    {
        var laneObjects = await content.Of<LaneObjects>();
        foreach (var type in Enum.GetValues<PigeonType>())
        {
            var pigeon = Objects.Copy(laneObjects[$"LO_{type}"]);
            pigeon.Name = NameOf(type);
            Objects.DestroyNow(pigeon.Get<LaneObjectPigeon>());
            Objects.DestroyNow(pigeon.Get<SphereCollider>());
            Objects.DestroyNow(pigeon.FindBelow("Shadow"));
            content.Bundle("common").Add(pigeon);
        }
    }
}
