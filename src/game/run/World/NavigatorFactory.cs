/*
 * Lets a run obtain its navigator without knowing the concrete class.
 */
namespace Talvo.Track;

public interface NavigatorFactory
{
    WorldNavigator CreateWorldNavigator(LevelSetup setup, SegmentProviderManager manager);
}
