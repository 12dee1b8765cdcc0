using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>Chooses the agent that the mission screens show in their agent strip.</summary>
public class TopBarCharacterLogic
{
    public CharacterSkin GetTopBarCharacterSkin(GmBase gameMode) => gameMode.Runner;
}
