using Stage;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>Moves from agent to agent, by arrow or swipe, and keeps the neighbours' models loaded.</content>
public partial class InventoryAgentsController
{
    /// <summary>The minimum length of a swipe that switches agents, as a fraction of the window's width.</summary>
    private const float SwipeThreshold = 0.2f;

    /// <summary>A shorter swipe completes if it moved this far in its last frame.</summary>
    private const float FlickThreshold = 0.066f;

    /// <summary>The camera's speed after a swipe is released, in agent spacings per second.</summary>
    private const float SnapSpeed = 2.5f;

    private bool _canswitch = true;
    private float _lastSwipeVector;
    private float _swipeDelta;
    private float _swipeLength;
    private float _swipeDirection;
    private bool _isSnapping;

    public void Tick(float dt)
    {
        // The swipe component reads the pointer directly, so it also sees drags on a popup.
        if (!_isSnapping && _gui.SwipeComponent.IsSwiping && _manager.OpenAllGUIs[^1] == _gui)
            FollowSwipe();
        else
            Snap(dt);
    }

    public Task MoveLeft(bool autoScroll) => Move(-1, autoScroll);

    public Task MoveRight(bool autoScroll) => Move(1, autoScroll);

    /// <summary>Returns -1 if the agent on display is not listed.</summary>
    public int FindCurrentCharacterIndex() => _sortedSkins.FindIndex(skin => skin.ID == Model.CharacterSkin.ID);

    public void SetCharacterByIndex(int index, bool autoScroll) => Start(SetCharacterByIndexAsync(index, autoScroll));

    /// <summary>Completes when the models of the agent and its neighbours are loaded.</summary>
    public async Task SetCharacterByIndexAsync(int index, bool autoScroll)
    {
        try
        {
            await SetCharacterAsync(index < 0 ? Model.CharacterSkin : _sortedSkins[index], autoScroll);
            await LoadCharacter(index + 1);
            await LoadCharacter(index - 1);
        }
        finally
        {
            _canswitch = true;
        }
    }

    /// <param name="autoScroll">The camera glides to the agent instead of jumping.</param>
    public async Task SetCharacterAsync(CharacterSkin skin, bool autoScroll)
    {
        var index = _sortedSkins.IndexOf(skin);
        Model.CharacterSkin = skin;
        Fields.ButtonLeft.SetVisible(index > 0);
        Fields.ButtonRight.SetVisible(index < _sortedSkins.Count - 1);
        ShowDetails(skin);
        var loading = LoadCharacter(index);
        _characterRenderer!.ShowCharacter(skin.ID, _gui.ObjectId, moveTo: autoScroll, playActionAnimation: false);
        await loading;
    }

    public Task LoadCharacter(int index)
    {
        // Adding a model again would replay its entrance effect.
        if (!_gui.Exists() || index < 0 || index >= _sortedSkins.Count || _characterRenderer!.HasCharacter(_sortedSkins[index].ID))
            return Task.CompletedTask;
        return _characterRenderer.AddCharacterAsync(new(_sortedSkins[index], PlayLaserAnimation: false, LaserStartDelay: 0));
    }

    public void ResetSwipe()
    {
        _swipeDelta = _swipeLength = _lastSwipeVector = 0;
        _gui.SwipeComponent.Reset();
    }

    private Task OnLeft(object sender) => MoveLeft(autoScroll: true);

    private Task OnRight(object sender) => MoveRight(autoScroll: true);

    private Task Move(int step, bool autoScroll)
    {
        var index = FindCurrentCharacterIndex();
        if (_canswitch && !_isSnapping && index >= 0 && index + step >= 0 && index + step < _sortedSkins.Count)
        {
            _canswitch = false;
            SetCharacterByIndex(index + step, autoScroll);
        }

        return Task.CompletedTask;
    }

    private void FollowSwipe()
    {
        var vector = Math.Clamp(_gui.SwipeComponent.SwipeVector, -1, 1);
        _swipeDelta = MathF.Abs(vector - _lastSwipeVector);
        _lastSwipeVector = vector;
        _swipeDirection = vector >= 0 ? 1 : -1;
        MoveCamera(MathF.Abs(vector));
    }

    /// <summary>After a release, carries the camera on to the neighbour or back to the agent on display.</summary>
    private void Snap(float dt)
    {
        var completes = _swipeLength >= SwipeThreshold || _swipeDelta > FlickThreshold;
        _isSnapping = completes ? _swipeLength < 1 : _swipeLength > 0;
        if (_isSnapping)
        {
            _isSnapping = MoveCamera(Math.Clamp(_swipeLength + (completes ? SnapSpeed : -SnapSpeed) * dt, 0, 1));
            return;
        }

        if (completes)
        {
            Move((int)-_swipeDirection, autoScroll: false);

            // The camera must not stay at the neighbour if the switch was refused.
            MoveCamera(0);
        }

        ResetSwipe();
    }

    /// <summary>Returns false, and ends the swipe, while the camera glides.</summary>
    private bool MoveCamera(float swipeLength)
    {
        _swipeLength = swipeLength;
        var isAccepted = _characterRenderer!.SetCameraPosition(-swipeLength * _swipeDirection);
        if (!isAccepted)
            ResetSwipe();
        return isAccepted;
    }
}
