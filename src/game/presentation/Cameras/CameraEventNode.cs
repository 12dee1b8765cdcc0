using System.Numerics;
using Korvat.Core;
using Stage;

namespace Talvo.Cameras;

/// <summary>
/// Turns what happens to the runner into moves of the virtual camera that it stands on. It tells the camera's animator the number of
/// the action; the clips there move the values below, which are added to what the camera had at first.
/// </summary>
public partial class CameraEventNode : Script
{
    private static readonly int _actionId = Animator.Hash("CameraAnimStateId");
    private static readonly int _endId = Animator.Hash("End");
    private static readonly int _endGameId = Animator.Hash("EndGame");

    /// <summary>Raised with true while the camera is to stay with the runner himself.</summary>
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

    /// <summary>While a long move up or down ends, nothing interrupts it.</summary>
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

    /// <summary>The last look at the runner, in real time. It ends with the move, or with the camera.</summary>
    public async Task OnLastObjectiveCompleted()
    {
        while (IsActiveAndEnabled && !CanPlay())
            await Wait.NextFrame;
        if (!IsActiveAndEnabled)
            return;
        _animator.IgnoresTimeScale = true;
        _animator.SetBool(_endId, true);
        Play(ECharacterAction.LastObjectiveCompleted);
        NeedCharacterFollow.Raise(true);
        do await Wait.NextFrame;
        while (IsActiveAndEnabled && !_animator.GetBool(_endGameId));
        _animator.IgnoresTimeScale = false;
        NeedCharacterFollow.Raise(false);
    }

    protected override void OnWake()
    {
        _camera = SceneObject.Get<VirtualCamera>()!;
        _animator = SceneObject.Get<Animator>()!;
        (_baseFieldOfView, _baseAmplitude, _baseFrequency) = (_camera.FieldOfView, _camera.NoiseAmplitude, _camera.NoiseFrequency);
        (_baseFollowOffset, _baseTrackedObjectOffset) = (_camera.FollowOffset, _camera.TrackedObjectOffset);
    }

    protected override void OnStart() => Listen();

    /// <summary>After the animator has written its values, and before the cameras move.</summary>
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
