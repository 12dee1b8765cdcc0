using Korvat.Core;

namespace Talvo.GUI;

/// <summary>The one way from the game to its screens. Whoever shows something awaits the player's answer.</summary>
public partial class GUIService : IService
{
    public void Initialize() { }
}
