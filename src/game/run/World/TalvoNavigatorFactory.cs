/*
 * Builds the main part first, then registers the start and loop parts of each other type, so the
 * navigator is returned ready for switches.
 */
namespace Talvo.Track;

/// <summary>Creates a run's navigator from its level setup.</summary>
public class TalvoNavigatorFactory(TalvoWorldDataSet dataset) : NavigatorFactory
{
    public WorldNavigator CreateWorldNavigator(LevelSetup setup, SegmentProviderManager manager)
    {
        // One factory serves all parts, so the usable road groups are gathered just once.
        var factory = new TalvoWorldPartFactory(dataset, manager);
        var navigator = new BaseWorldNavigator(factory.CreateWorldPart(setup.MainPart));
        foreach (var (kind, parts) in setup.GetLevelPartSetups())
        {
            var group = new WorldPartTypeGroup(factory.CreateWorldParts(parts.StartParts), factory.CreateWorldParts(parts.LoopParts));
            navigator.SetGameModeKind(kind, group, false);
        }
        return navigator;
    }
}
