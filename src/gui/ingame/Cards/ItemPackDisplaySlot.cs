/*
 * Binds the pack card's model, controller and view; an int value only updates an existing model's
 * amount.
 */
namespace Talvo.GUI;

public class ItemPackDisplaySlot : DisplaySlot<ItemDisplayModel, ItemPackDisplayController, GUIItemPackDisplay>
{
    /// <inheritdoc cref="ItemDisplaySlot.OnDataChangeValue"/>
    protected override void OnDataChangeValue(object?[] values)
    {
        if (values[0] is int amount)
            _model?.Amount = amount;
    }
}
