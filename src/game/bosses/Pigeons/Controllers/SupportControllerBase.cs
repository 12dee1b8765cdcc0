/*
 * Holds the life cycle of a support ally: SetView stores the template, Init instantiates it and
 * has InitControl create the follow point, and Spawn and DeSpawn show and hide the view. Update
 * flies the view towards the follow point. The animated variants wrap Spawn and DeSpawn: a
 * subclass plays its own animation and returns true, or returns false to leave it to the view.
 * Reset clears both animation flags, which lets a new spawn overrule a despawn that is still
 * running.
 */
using System.Numerics;
using Korvat.Logging;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <inheritdoc cref="SupportController"/>
public abstract partial class SupportControllerBase : SupportController
{
    protected SupportView _view = null!;
    protected PathTransform _pathTransform = null!;

    /// <summary>The follow point: a child of the path transform, towards which the view flies.</summary>
    private Transform _viewFollowingTransform = null!;
    private SphereCollider? _collider;
    /// <summary>
    /// True once a template is set, not once Init has run; a null template leaves it false, so
    /// SetView may be tried again.
    /// </summary>
    private bool _isInitialized;

    public bool FollowLane { get; set; }
    public float Distance { get; set; }
    public float ConstraitColliderSize
    {
        get;
        set
        {
            field = value;
            // Before InitControl there is no collider yet; the stored value is applied when it is
            // created.
            _collider?.Radius = value;
        }
    } = 1;
    public Lane Lane { get; set; } = Lane.Middle;
    public Vector3 FollowOffset { get; set; }
    public SceneObject? ViewTemplate { get; private set; }
    public PathTransform? ToFollowTransform { get; set; }
    public bool IsActive => _view.Exists() && _view.SceneObject.IsActive;
    public bool IsSpawning { get; private set; }
    public bool IsDespawning { get; private set; }

    public abstract uint GetId();

    public abstract SupportController Clone();

    public void SetView(SceneObject? template)
    {
        if (_isInitialized)
        {
            Log.Error("Support view cannot be reinitialized");
            return;
        }
        ViewTemplate = template;
        if (template is null)
        {
            Log.Error("Support view cannot be null");
            return;
        }
        // From here on the template is fixed. FollowOffset and Distance are copied as the settings
        // in force, so set them first: a later change does not reach these copies by itself.
        _isInitialized = true;
        (_offset, _currentDistance) = (FollowOffset, Distance);
    }

    public bool Init()
    {
        if (!_isInitialized)
        {
            Log.Error("Support view is not initialized");
            return false;
        }
        _view = Objects.Instantiate(ViewTemplate!).Get<SupportView>()!;
        if (!InitControl())
            return false;
        _view.SceneObject.IsActive = false;
        return true;
    }

    public virtual void Spawn(Vector3 position, Quaternion rotation)
    {
        // Subclasses override DeSpawn to stop their effects, so a respawn of an active ally goes
        // through it first.
        if (IsActive)
            DeSpawn();
        _view.SceneObject.IsActive = true;
        Reset();
        // The view starts at the given pose, not at the follow point; Update then closes the gap
        // at FollowSpeed.
        _view.Transform.SetPose(position, rotation);
        (_viewFollowingTransform.LocalPosition, _viewFollowingTransform.LocalRotation) = (_offset, Quaternion.Identity);
    }

    public void Reset()
    {
        IsDespawning = IsSpawning = false;
        _view.ResetSupport();
        _currentLane = Lane;
        if (ToFollowTransform.Exists())
            UpdatePathTransform(Distance);
    }

    public virtual void DeSpawn()
    {
        if (IsActive)
            _view.SceneObject.IsActive = false;
    }

    public async Task AnimateSpawn(Vector3 position, Quaternion rotation)
    {
        Spawn(position, rotation);
        // Set after Spawn, because the Reset inside it clears the flag.
        IsSpawning = true;
        if (!await OnAnimateSpawn(position, rotation))
            await _view.PlaySpawn();
        IsSpawning = false;
    }

    public async Task AnimateDespawn(Transform? transform)
    {
        if (IsDespawning || !IsActive)
            return;
        IsDespawning = true;
        if (!await OnAnimateDespawn(transform))
            await _view.PlayDeSpawn(transform);
        // The flag is already cleared if the ally was spawned again in the meantime.
        if (!IsDespawning)
            return;
        IsDespawning = false;
        DeSpawn();
    }

    public void Destroy()
    {
        Objects.Destroy(_view?.SceneObject);
        Objects.Destroy(_pathTransform?.SceneObject);
    }

    /// <summary>Returns true if the override played its own animation instead of the view's.</summary>
    protected abstract Task<bool> OnAnimateSpawn(Vector3 position, Quaternion rotation);

    /// <inheritdoc cref="OnAnimateSpawn"/>
    protected abstract Task<bool> OnAnimateDespawn(Transform? transform);

    /// <summary>Creates the controller's scene objects, after the view.</summary>
    protected virtual bool InitControl()
    {
        _pathTransform = PathTransform.Create("SupportPathTransform", null, Lane.Middle, Distance);
        _viewFollowingTransform = new SceneObject("SupportFollowingTransform", _pathTransform.Transform).Transform;
        _viewFollowingTransform.LocalPosition = FollowOffset;
        // The sphere sits on the follow point, so a trigger zone takes effect when that point
        // enters it, even if the view lags behind.
        _collider = TriggerUtils.Add<SphereCollider>(_viewFollowingTransform.SceneObject, owner: this, OnTriggerEnter);
        _collider.Radius = ConstraitColliderSize;
        return true;
    }
}
