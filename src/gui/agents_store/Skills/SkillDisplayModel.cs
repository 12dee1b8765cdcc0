using Talvo.Player;

namespace Talvo.GUI;

/// <summary>The model of a skill widget: one skill of an agent.</summary>
public class SkillDisplayModel(
    int abilityIndex,
    CharacterSkin characterSkin,
    bool showUpgradable,
    bool isProgressVisible,
    bool needUpgradeVFX,
    bool needLevel,
    bool needToCheckLock,
    Action<DisplayModel>? onBackground
) : DisplayModel(characterSkin?.SkinData, onBackground: onBackground)
{
    /// <param name="abilityId">A gadget, vehicle or talent. If the agent does not have it, the first skill is shown.</param>
    public SkillDisplayModel(
        uint abilityId,
        CharacterSkin characterSkin,
        bool isProgressVisible,
        bool needUpgradeVFX,
        bool needLevel,
        bool needToCheckLock,
        Action<DisplayModel>? onBackground
    )
        : this(
            characterSkin.GetAbilityIndexById(abilityId),
            characterSkin,
            showUpgradable: false,
            isProgressVisible,
            needUpgradeVFX,
            needLevel,
            needToCheckLock,
            onBackground
        ) { }

    public CharacterSkin CharacterSkin { get; } = characterSkin!;

    /// <summary>Marks the skill while the player can afford its next level.</summary>
    public bool ShowUpgradable { get; } = showUpgradable;
    public bool IsProgressVisible { get; } = isProgressVisible;
    public bool NeedLevel { get; } = needLevel;

    /// <summary>Shows the skill as locked if the player does not own the agent.</summary>
    public bool NeedToCheckLock { get; } = needToCheckLock;
    public bool NeedUpgradeVFX { get; } = needUpgradeVFX;
    public int AbilityIndex { get; } = abilityIndex;
    public bool HasError { get; set; }
}
