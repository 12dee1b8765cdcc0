namespace Korvat.GUIEngine;

/// <summary>A field whose listeners can be awaited.</summary>
public class AsyncField(DataRow row) : DataField(row)
{
    public DispatchAsync<object?[]?> OnChangeAsync { get; } = new();

    /// <summary>
    /// Stores the values and awaits the listeners of <see cref="OnChangeAsync"/>. It does not raise the synchronous event.
    /// </summary>
    public Task SetAsync(params object?[]? values) => OnChangeAsync.RaiseAsync(_value = values);
}
