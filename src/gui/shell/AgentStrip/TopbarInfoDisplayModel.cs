using Talvo.Player;

namespace Talvo.GUI;

public class TopbarInfoDisplayModel(CharacterSkin? characterSkin, bool needCharacterSelect) : DisplayModel(characterSkin?.SkinData)
{
    public CharacterSkin? CharacterSkin { get; private set; } = characterSkin;

    /// <summary>Whether a tap on the strip opens the agent list.</summary>
    public bool NeedCharacterSelect { get; } = needCharacterSelect;

    public void SetCharacterSkin(CharacterSkin? skin) => (CharacterSkin, BalanceData) = (skin, skin?.SkinData);
}
