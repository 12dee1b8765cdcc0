namespace Talvo.GUI;

public class BadgeDisplaySlot : DisplaySlot<BadgeModel, BadgeController, GUIBadge>
{
    /// <summary>A number changes the model; the badge shows it at its next refresh.</summary>
    protected override void OnDataChangeValue(object?[] values)
    {
        if (values[0] is int amount)
            _model?.Amount = amount;
    }
}
