namespace Stage;

/// <summary>Drives the camera on its object from the live virtual camera, and blends when another one goes live.</summary>
public sealed class CameraRig : Component
{
    private CameraSnapshot? _output;
    private CameraSnapshot _offset;
    private BlendStyle _blend;
    private float _blendTime;
    private float _blended;
    private bool _isCut;

    /// <summary>Read at the start of each blend.</summary>
    public BlendStyle DefaultBlend { get; set; }

    /// <summary>In seconds.</summary>
    public float DefaultBlendTime { get; set; }
    public bool IgnoresTimeScale { get; set; }
    public VirtualCamera? Current { get; private set; }

    /// <summary>A camera selected by a director; it overrides the priorities.</summary>
    internal VirtualCamera? Cut { get; set; }

    internal float Delta => IgnoresTimeScale ? Clock.UnscaledDelta : Clock.Delta;

    internal override void OnActivated() => CameraWorld.Add(this);

    internal override void OnDeactivated() => CameraWorld.Remove(this);

    internal void Apply(VirtualCamera? live)
    {
        var wasCut = _isCut;
        _isCut = Cut.Exists();
        if (_isCut)
            live = Cut;
        var isNew = live != Current;
        Current = live;
        if (live == null)
            return;
        if (isNew)
            BeginBlend(live.LastSnapshot, isCut: _isCut || wasCut);
        _blended += Delta;

        // The remaining offset is added to the live state, so that a blend never lags behind a moving target.
        var isBlending = _blended < _blendTime;
        var snapshot = isBlending ? live.Snapshot.Plus(_offset, 1 - Ease(_blended / _blendTime)) : live.Snapshot;
        _output = snapshot;
        Transform.SetPose(snapshot.Position, snapshot.Rotation);
        if (SceneObject.Get<Camera>() is { } camera)
            (camera.FieldOfView, camera.Far) = (snapshot.FieldOfView, snapshot.Far);
    }

    private void BeginBlend(in CameraSnapshot target, bool isCut)
    {
        _blended = 0;
        (_blend, _blendTime) = (DefaultBlend, isCut || DefaultBlend == BlendStyle.Cut ? 0 : DefaultBlendTime);
        if (_output is { } shown)
            _offset = shown.Minus(target);
        else
            _blendTime = 0;
    }

    private float Ease(float t) =>
        _blend switch
        {
            BlendStyle.EaseInOut => Geometry.SmoothStep(t),
            BlendStyle.EaseIn => t * t,
            BlendStyle.EaseOut => t * (2 - t),
            _ => t,
        };
}
