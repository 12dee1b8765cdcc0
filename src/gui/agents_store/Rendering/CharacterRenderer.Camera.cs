using System.Collections;
using System.Numerics;
using Stage;

namespace Talvo.GUI;

/// <content>Moves the camera along the row of agents.</content>
public partial class CharacterRenderer
{
    /// <summary>The position in the row that the camera was last sent to.</summary>
    private int _currentIdx;
    private Coroutine? _glide;

    /// <summary>
    /// Adds the reference and moves the camera to the agent, whose model may still be loading. The camera does not move if the agent has
    /// not been added. Callers must not await the model first: after a slow load, the camera would leave an agent that was selected in the
    /// meantime.
    /// </summary>
    /// <param name="moveTo">Glides there instead of jumping.</param>
    /// <param name="playActionAnimation">The agent makes a gesture when the camera arrives.</param>
    public void ShowCharacter(uint characterSkinID, int referenceGUID, bool moveTo, bool playActionAnimation)
    {
        Enable(referenceGUID);
        if (GetEntry(characterSkinID) is not { } entry)
            return;

        _currentIdx = entry.Index;
        StopGlide();
        var target = step * entry.Index;
        Action? onFinish = playActionAnimation ? entry.SetIdle : null;
        if (moveTo)
            _glide = StartCoroutine(MoveCamera(target, onFinish));
        else
            Arrive(target, onFinish);
    }

    /// <summary>Places the camera between the current agent and a neighbour, for a swipe. Returns false while the camera glides.</summary>
    /// <param name="delta">From -1, the previous agent, to 1, the next one.</param>
    public bool SetCameraPosition(float delta)
    {
        if (_glide != null)
            return false;

        var hasNeighbour = delta < 0 ? _currentIdx > 0 : _currentIdx < _characters.Length - 1;
        cameraParent.LocalPosition = step * (_currentIdx + (hasNeighbour ? Math.Clamp(delta, -1, 1) : 0));
        return true;
    }

    private IEnumerator MoveCamera(Vector3 target, Action? onFinish)
    {
        var start = cameraParent.LocalPosition;
        var elapsed = 0f;
        do
        {
            yield return Wait.NextFrame;
            elapsed += Clock.UnscaledDelta;
            var progress = Math.Clamp(cameraMoveCurve.Evaluate(elapsed / cameraMoveTime), 0, 1);
            cameraParent.LocalPosition = Vector3.Lerp(start, target, progress);
        } while (elapsed < cameraMoveTime);

        _glide = null;
        Arrive(target, onFinish);
    }

    private void Arrive(Vector3 target, Action? onFinish)
    {
        cameraParent.LocalPosition = target;
        onFinish?.Invoke();
    }

    private void StopGlide()
    {
        StopCoroutine(_glide);
        _glide = null;
    }
}
