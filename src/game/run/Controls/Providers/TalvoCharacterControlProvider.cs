/*
 * Builds the on-foot control from injected game data and returns the same instance through both
 * provider interfaces.
 */
using Korvat.Core.Modular;
using Talvo.Abilities.Ingame;
using Talvo.GameLogic;
using Talvo.Timing;

namespace Talvo.Character;

/// <inheritdoc cref="CharacterControlProvider"/>
public class TalvoCharacterControlProvider : CharacterControlProvider, ControlProvider, IModule
{
    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal TimeManager _timeManager = null!;

    [Inject]
    internal TalvoIngameAbilityManager _abilityManager = null!;

    private TalvoCharacterControl? _characterControl;

    /// <summary>
    /// Null until Init has run.
    /// </summary>
    public CharacterControl? GetCharacterControl() => _characterControl;

    public IControl? GetControl() => _characterControl;

    /// <summary>
    /// The gadget and the protection time are read here, so both must be available from the
    /// injected objects before this call.
    /// </summary>
    public void Init() =>
        _characterControl = new(_gameData.CharacterData.CharacterClass, _abilityManager.Gadget, _timeManager)
        {
            DefaultProtectionTime = _gameData.GeneralDatas.ReviveProtectionTime,
        };

    public void Destroy() { }
}
