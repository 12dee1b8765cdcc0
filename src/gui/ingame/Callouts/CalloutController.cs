using Korvat.Core.Modular;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>The module of a run through which a boss fight plays callouts on the HUD.</summary>
public class CalloutController
{
    [Inject]
    internal IIngameController _guiController = null!;

    public Task ActivateBossPigeonCallout(BossType bossType) => _guiController.ActivateBossPigeon(bossType);
}
