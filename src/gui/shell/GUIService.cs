using Korvat.Core;

namespace Talvo.GUI;

/// <summary>The game's single entry point to its screens. Callers await the player's response.</summary>
public partial class GUIService : IService
{
    public void Initialize() { }
}
