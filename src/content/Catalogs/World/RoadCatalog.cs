/*
 * Creates one entry for each normal and tutorial road of every environment, and gives tunnels
 * their own ambient sound. The road templates come from EnvironmentAssets, which AddTo awaits.
 */
using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Data;
using Talvo.Track;

namespace Talvo.Content.Catalogs;

internal sealed class RoadCatalog : Catalog<RoadDataBase, RoadData>
{
    private EnvironmentAssets _environments = null!;

    protected override RoadData[] Entries =>
        [
            .. from templates in _environments.All
            from road in templates.Roads.Concat(templates.TutorialRoads)
            let isTunnel = Tunnels.Contains(road.Get<Road>()!.Type)
            select new RoadData
            {
                Prefab = Asset(road.Name),
                Environment = templates.Environment.Type,
                HasCustomAmbientSound = isTunnel,
                AmbientSoundClip = isTunnel ? Asset($"{GameSound.TunnelAmbience}") : null,
            },
        ];

    public override async Task AddTo(ContentBuilder content)
    {
        // Entries reads this field, so it has to be set before the base method runs.
        _environments = await content.Of<EnvironmentAssets>();
        await base.AddTo(content);
    }
}
