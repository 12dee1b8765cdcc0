using Korvat.Utils;
using Talvo.Data;
using Talvo.Events;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>Shows the model's agent, and then every agent that the player selects.</summary>
public class TopbarInfoDisplayController(TopbarInfoDisplayModel model)
    : GUIDisplayController<TopbarInfoDisplayModel, GUITopbarInfoDisplay>(model)
{
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();

    private TopbarInfoDisplayField Row => _gui.Fields.DataRow;

    public override void Refresh(TopbarInfoDisplayModel model)
    {
        base.Refresh(model);
        SetCharacter();
        Row.OnBackground.SetOnClick(OnBackground);
        Row.OnBackground.SetVisible(model.NeedCharacterSelect);
    }

    public override void OnBackground(object? sender) => TaskRunner.Run(OnBackGroundAsync());

    public override Task OnBackGroundAsync() => _guiService.ShowAgentList();

    protected override void InitializeEx()
    {
        base.InitializeEx();
        Listen(_userEvents.SelectedCharacterChanged, SelectedCharacterChanged);
    }

    private void SelectedCharacterChanged(CharacterSkin previous, CharacterSkin current)
    {
        _model.SetCharacterSkin(current);
        SetCharacter();
    }

    private void SetCharacter()
    {
        if (_model.CharacterSkin is not { } skin)
            return;

        Row.CharacterIcon.SetSingleValue(_guiService.LoadSpriteAsset(CharacterData.GetData(skin.ID)));
        Row.CharacterName.Set(_localizationService.GetLocalizationName(skin.ID));
        for (var index = 0; index < skin.Abilities.Count; index++)
            _gui.SetSkillSlot(
                new(
                    index,
                    skin,
                    showUpgradable: false,
                    isProgressVisible: false,
                    needUpgradeVFX: false,
                    needLevel: true,
                    needToCheckLock: true,
                    onBackground: null
                ),
                index
            );
    }
}
