using System.Numerics;
using Korvat.Core;
using Stage;

namespace Talvo.Cameras;

/// <summary>
/// Turns character events into moves of the virtual camera on the same object. It passes the action id to the animator, whose clips animate
/// the public fields, which are applied on top of the camera's initial values.
/// </summary>
public partial class CameraEventNode : Script
{
    private static readonly int _actionId = Animator.Hash("CameraAnimStateId");
    private static readonly int _endId = Animator.Hash("End");
    private static readonly int _endGameId = Animator.Hash("EndGame");

    /// <summary>Raised with true while the camera target must follow the runner fully.</summary>
    public readonly Dispatch<bool> NeedCharacterFollow = new();

    public float FOVMultiplier = 1;
    public float AmplitudeGain;
    public float FrequencyGain;
    public Vector3 FollowOffset;
    public Vector3 TrackedObjectOffset;
    public CharacterAction[] Actions = [];

    private VirtualCamera _camera = null!;
    private Animator _animator = null!;
    private float _baseFieldOfView;
    private float _baseAmplitude;
    private float _baseFrequency;
    private Vector3 _baseFollowOffset;
    private Vector3 _baseTrackedObjectOffset;
    private bool _isDefaultNoiseSet;

    private ECharacterAction Current => (ECharacterAction)_animator.GetInt(_actionId);

    public CharacterAction? GetCharacterAction(ECharacterAction action) => Array.Find(Actions, row => row.Action == action);

    /// <summary>False during the end of a slope move, which must not be interrupted.</summary>
    public bool CanPlay() => Current is not (ECharacterAction.MoveUpwardEnd or ECharacterAction.MoveDownwardEnd);

    public void Play(ECharacterAction c_action)
    {
        if (!CanPlay())
            return;
        if (GetCharacterAction(c_action) is { } row)
            _camera.Noise = row.NoiseProfile;
        _animator.SetInt(_actionId, (int)c_action);
        _isDefaultNoiseSet = false;
    }

    public void OnMakeATurn(ECharacterAction c_action)
    {
        switch (c_action)
        {
            case ECharacterAction.TurnStart:
                CameraManagerBase.Instance?.LerpOffset = true;
                _animator.Play("Cam_CH_TurnStart", layer: 1);
                break;
            case ECharacterAction.TurnMid:
                _animator.Play("Cam_CH_TurnMid", layer: 1);
                break;
            case ECharacterAction.TurnEnd:
                CameraManagerBase.Instance?.LerpOffset = false;
                break;
        }
    }

    /// <summary>Plays the victory move in unscaled time. Completes when the move ends or the camera is disabled.</summary>
    public async Task OnLastObjectiveCompleted()
    {
        while (IsActiveAndEnabled && !CanPlay())
            await Wait.NextFrame;
        if (!IsActiveAndEnabled)
            return;
        // Other events would start animations that depend on the time scale, and delay the end of this one.
        StopListening();
        _animator.IgnoresTimeScale = true;
        _animator.SetBool(_endId, true);
        Play(ECharacterAction.LastObjectiveCompleted);
        NeedCharacterFollow.Raise(true);
        do await Wait.NextFrame;
        while (IsActiveAndEnabled && !_animator.GetBool(_endGameId));
        _animator.IgnoresTimeScale = false;
        NeedCharacterFollow.Raise(false);
    }

    protected override void OnAwake()
    {
        _camera = SceneObject.Get<VirtualCamera>()!;
        _animator = SceneObject.Get<Animator>()!;
        (_baseFieldOfView, _baseAmplitude, _baseFrequency) = (_camera.FieldOfView, _camera.NoiseAmplitude, _camera.NoiseFrequency);
        (_baseFollowOffset, _baseTrackedObjectOffset) = (_camera.FollowOffset, _camera.TrackedObjectOffset);
    }

    protected override void OnStart() => Listen();

    /// <summary>Runs after the animator has written its values and before the cameras move.</summary>
    protected override void OnLateFrame()
    {
        _camera.FieldOfView = _baseFieldOfView * FOVMultiplier;
        _camera.NoiseAmplitude = _baseAmplitude + AmplitudeGain;
        _camera.NoiseFrequency = _baseFrequency + FrequencyGain;
        _camera.FollowOffset = _baseFollowOffset + FollowOffset;
        _camera.TrackedObjectOffset = _baseTrackedObjectOffset + TrackedObjectOffset;
        if (_isDefaultNoiseSet || Current != ECharacterAction.Idle || GetCharacterAction(ECharacterAction.Idle) is not { } idle)
            return;
        _camera.Noise = idle.NoiseProfile;
        _isDefaultNoiseSet = true;
    }

    protected override void OnDestroyed() => StopListening();
}
