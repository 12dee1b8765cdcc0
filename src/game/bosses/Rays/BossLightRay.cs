using Stage;

namespace Talvo.Bosses;

/// <summary>One ray of a <see cref="MultipleRayController"/>.</summary>
public class BossLightRay : Script
{
    public Transform? Target;
}
