using Korvat.Core;
using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>A field that shows an agent in 3D through an <see cref="Item3DSlot"/>.</summary>
public class Item3DAsyncField(DataRow row) : AsyncField(row)
{
    public DispatchAsync<Item3DModel?> OnDataChanged { get; } = new();

    /// <summary>Completes when the agent is shown. It does not raise the field's ordinary change event.</summary>
    public Task SetModelAsync(Item3DModel? model)
    {
        _value = [model];
        return OnDataChanged.RaiseAsync(model);
    }
}
