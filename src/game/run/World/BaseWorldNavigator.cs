/*
 * Walks a run through its main part and through the other parts it switches to. _mainNavigator
 * lasts for the whole run, while ChangeWorldPart points _currentNavigator at a new navigator until
 * that part ends. A type must be registered with SetGameModeKind before a switch to it has any
 * effect.
 */
namespace Talvo.Track;

/// <inheritdoc cref="WorldNavigator"/>
public class BaseWorldNavigator : WorldNavigator
{
    private readonly Dictionary<WorldPartType, WorldPartSelector> _subWorldParts = [];
    private readonly WorldPartNavigator _mainNavigator;
    private WorldPartNavigator _currentNavigator;
    private SegmentPosition _returnPosition;

    public BaseWorldNavigator(WorldPart main) => _currentNavigator = _mainNavigator = new(main);

    public SegmentProvider? Current => _currentNavigator.CurrentProvider;

    /// <param name="LastRepeate">Unused.</param>
    public void SetGameModeKind(WorldPartType type, WorldPartTypeGroup typeGroup, bool LastRepeate)
    {
        var selector = new WorldPartSelector(type, typeGroup);
        selector.Reset();
        // Registering a type again replaces its selector, and with it the progress through its
        // parts.
        _subWorldParts[type] = selector;
    }

    public void ChangeWorldPart(WorldPartType type, SegmentPosition returnPosition)
    {
        if (!_subWorldParts.TryGetValue(type, out var selector))
            return;
        _currentNavigator = new(selector.CurrentPart);
        // Moves on only after CurrentPart was read, so the next switch to this type gets the
        // following part.
        selector.Next();
        _returnPosition = returnPosition;
    }

    public SegmentPosition GetCurrentMainPosition() => _mainNavigator.Position;

    public void EndWorldPart()
    {
        // False means that there is no end sequence to play, so the main part resumes at once.
        if (!_currentNavigator.GoToEndGroup())
            ProcessWorldPartEnd();
    }

    public void Next()
    {
        if (!_currentNavigator.Next())
            ProcessWorldPartEnd();
    }

    private void ProcessWorldPartEnd()
    {
        var part = _currentNavigator.WorldPart;
        // A part's own end position takes precedence over the return position given at the switch.
        var next = part.EndPosition;
        if (!part.HasEndPosition)
            _mainNavigator.GetNextValidPosition(_returnPosition.Sequence, _returnPosition.Index, out next);
        _mainNavigator.SetPosition(next);
        _currentNavigator = _mainNavigator;
    }
}
