namespace Talvo.GUI;

public class ItemDisplaySlot : DisplaySlot<ItemDisplayModel, ItemDisplayController, GUIItemDisplay>
{
    /// <summary>Copied into the model that creates the card, but not into later ones.</summary>
    public bool NeedUserAmount;

    protected override void SetModelParameters() => _model!.NeedUserAmount = NeedUserAmount;

    /// <summary>A number changes the model's amount; the card shows it at its next refresh.</summary>
    protected override void OnDataChangeValue(object?[] values)
    {
        if (values[0] is int amount)
            _model?.Amount = amount;
    }
}
