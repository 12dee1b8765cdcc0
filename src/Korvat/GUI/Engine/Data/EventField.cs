namespace Korvat.GUIEngine;

/// <summary>The field of a button. Its handlers receive the tapped button as the sender.</summary>
public class EventField(DataRow row) : DataField(row)
{
    private Action<object>? _onClickWithObject;
    private Func<object, Task>? _onClickWithObjectTask;
    private bool _checkState = true;

    public Dispatch<ButtonState> StateChanged { get; } = new();

    public bool HasHandler => _onClickWithObject != null || _onClickWithObjectTask != null;

    /// <summary>Replaces the synchronous click handler.</summary>
    public void SetOnClick(Action<object>? action) => _onClickWithObject = action;

    /// <summary>Replaces the asynchronous click handler. The button ignores taps until its task has ended.</summary>
    public void SetOnClickTask(Func<object, Task>? function) => _onClickWithObjectTask = function;

    /// <summary>Sets whether a click raises <see cref="DataField.OnChange"/> again after the handlers; it does by default.</summary>
    public void SetStateCheck(bool checkState) => _checkState = checkState;

    public void SetState(ButtonState state) => StateChanged.Raise(state);

    public DataRow GetDataRow() => _dataRow!;

    public async Task OnClick(object sender)
    {
        _onClickWithObject?.Invoke(sender);
        if (_onClickWithObjectTask != null)
            await _onClickWithObjectTask(sender);
        if (_checkState)
            Set(_value);
    }
}
