using Korvat.Utils;

namespace Korvat.GUIEngine.Components;

/// <summary>A tap target that runs the click of its <see cref="EventField"/>. It ignores the pointer while that click is running.</summary>
public abstract class GUIButtonBase : DatabindingBase<EventField>, IInputComponent
{
    protected ButtonState _state = ButtonState.Normal;

    /// <summary>True while the pointer is down on the button, even if the press was ignored.</summary>
    private bool _isHeld;
    private bool _pushed;

    public ButtonState State => _state;
    private bool AcceptsInput => IsInputEnabled && _field != null;

    /// <summary>Returns the row of the button's field, such as that of a list entry.</summary>
    public TRow GetRow<TRow>()
        where TRow : DataRow => (TRow)_field!.GetDataRow();

    /// <summary>True if both buttons are bound to the same field of one data model, such as the claim buttons of two list entries.</summary>
    public bool HasSameFieldAs(GUIButtonBase other) => _dataModel == other._dataModel && GetFieldName() == other.GetFieldName();

    public virtual bool UseOnTap() => true;

    public bool UseOnSwipe() => false;

    public virtual void OnPush(Camera camera)
    {
        _isHeld = !_isHeld;
        var pushed = _isHeld && AcceptsInput;
        if (pushed != _pushed)
            SetPushed(_pushed = pushed);
    }

    /// <summary>Runs the click and changes to <see cref="ButtonState.Selected"/>, which stays until the field sets another state.</summary>
    public virtual void OnTap(Camera camera)
    {
        if (!AcceptsInput)
            return;
        SetState(ButtonState.Selected);
        TaskRunner.Run(Click(_field!), MainThread.Scheduler);
    }

    public virtual void SetState(ButtonState state) => _state = state;

    public virtual void Deselect() => SetState(ButtonState.Normal);

    /// <summary>Called with true when a press starts, and with false when it ends.</summary>
    protected virtual void SetPushed(bool pushed) { }

    protected override void AddListeners()
    {
        base.AddListeners();
        _field!.StateChanged.AddListener(SetState);
    }

    protected override bool RemoveListeners()
    {
        if (!base.RemoveListeners())
            return false;
        _field!.StateChanged.RemoveListener(SetState);
        return true;
    }

    private async Task Click(EventField field)
    {
        IsInputEnabled = false;
        try
        {
            await field.OnClick(this);
        }
        finally
        {
            IsInputEnabled = true;
        }
    }
}
