/*
 * Draws one agent card from its model: icon, lock state, rank and badge, plus the tooltip. Refresh
 * reads ownership, rank and badge count anew, so repeating it with the same model picks up
 * changes.
 */
namespace Talvo.GUI;

public class CharacterDisplayController(CharacterDisplayModel model) : GUICardController<CharacterDisplayModel, GUICharacterDisplay>(model)
{
    protected override CharacterDisplayField Row => _gui.Fields.DataRow;

    public override void Refresh(CharacterDisplayModel model)
    {
        base.Refresh(model);
        // Without a skin only the base refresh runs.
        if (model.CharacterSkin is not { } skin)
            return;

        var (bust, isLocked) = (model.GetIcon(), model.NeedCheckLock && !skin.HasItem());
        Row.LevelComponent.SetVisible(model.NeedLevel);
        Row.Silhouette.Set(bust);
        Row.Silhouette.SetVisible(isLocked);
        Row.Icon.Set(bust);
        Row.Icon.Set(isLocked ? GUIService.LockedColor : GUIService.UnlockedColor);
        Row.Badge.Set(new BadgeModel(model.GetBadgeCount()));
        // An index below 0 shows as 0, so -1 gives "0" and 3 gives "3".
        Row.Level.Set($"{Math.Max(0, skin.DisplayCurrentLevelIndex)}");
    }

    protected override TooltipItemModel CreateTooltip() =>
        new(_gui.SceneObject, _model.GetName(), _model.GetDescription(), _model.GetIcon(), _model.GetResourceTypeName(), _model.Id);
}
