namespace Talvo.GUI;

public class CharacterDisplayController(CharacterDisplayModel model) : GUICardController<CharacterDisplayModel, GUICharacterDisplay>(model)
{
    protected override CharacterDisplayField Row => _gui.Fields.DataRow;

    public override void Refresh(CharacterDisplayModel model)
    {
        base.Refresh(model);
        if (model.CharacterSkin is not { } skin)
            return;

        Row.LevelComponent.SetVisible(model.NeedLevel);
        Row.Icon.Set(model.GetIcon());
        Row.Icon.Set(model.NeedCheckLock && !skin.HasItem() ? GUIService.LockedColor : GUIService.UnlockedColor);
        Row.Level.Set($"{Math.Max(0, skin.DisplayCurrentLevelIndex)}");
    }

    protected override TooltipItemModel CreateTooltip() =>
        new(_gui.SceneObject, _model.GetName(), _model.GetDescription(), _model.GetIcon(), _model.GetResourceTypeName(), _model.Id);
}
