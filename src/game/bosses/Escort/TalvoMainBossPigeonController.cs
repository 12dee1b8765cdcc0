/*
 * Carries the escort on a path transform that Update keeps at Distance ahead of the runner. Init
 * builds one pigeon per slot and leaves the carrier hidden; Reset then fills _alivePigeons, and
 * Activate shows the carrier. ActivateNextPigeon picks the pigeon to which shots and cameras go
 * until another is picked, it is killed or Reset clears the choice. A killed pigeon leaves
 * _alivePigeons but stays in _bossPigeons, from which Reset revives it and Destroy removes it.
 */
using System.Numerics;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <inheritdoc cref="MainBossPigeonController"/>
/// <param name="viewPrefabs">The slots take these templates in turn; there must be at least one.</param>
public class TalvoMainBossPigeonController(BossPigeonFactory factory, BaseBossPigeonView[] viewPrefabs, BossPigeonMainView mainViewPrefab)
    : MainBossPigeonController
{
    /// <summary>
    /// Empty until the first Reset, so after Init alone AlivePigeons is 0 and no pigeon can be
    /// picked.
    /// </summary>
    private readonly List<BossPigeonController> _alivePigeons = [];
    private BossPigeonMainView? _mainView;
    private PathTransform _characterPathTransform = null!;
    private BossPigeonController[] _bossPigeons = [];
    private BossPigeonController? _activatePigeon;

    public PathTransform pathTransform { get; private set; } = null!;
    public Transform? transform => _mainView?.Transform;
    public Vector3 Offset { get; init; }
    public float Distance { get; init; }
    public BossPigeonMainView MainViewPrefab => mainViewPrefab;
    public bool IsActive { get; private set; }
    public int AlivePigeons => _alivePigeons.Count;
    public Action? TargetHit { get; set; }

    public void Init(PathTransform characterPathTransform)
    {
        _characterPathTransform = characterPathTransform;
        pathTransform = PathTransform.Create("BossPigeon", characterPathTransform);
        _mainView = Objects.Instantiate(MainViewPrefab);
        _bossPigeons = [.. _mainView.PigeonSlots.Select(CreatePigeon)];
        _mainView.Transform.AttachTo(pathTransform.Transform);
        _mainView.Transform.LocalPosition = Offset;
        Deactivate();
    }

    public void Activate()
    {
        // Placed before it is shown, so that the carrier does not appear where it last stood.
        FollowCharacter();
        pathTransform.SceneObject.IsActive = IsActive = true;
    }

    public void Update(float delatatime)
    {
        FollowCharacter();
        foreach (var pigeon in _alivePigeons)
            pigeon.Update(delatatime);
    }

    public void ActivateNextPigeon()
    {
        // An empty list has no valid index, so the active pigeon is then left as it is. The pick
        // may fall on the pigeon that is already active.
        if (_alivePigeons.Count > 0)
            _activatePigeon = _alivePigeons[CosmeticRandom.Generator.Next(_alivePigeons.Count)];
    }

    public WeaponTarget? GetActivePigeonTarget() => _activatePigeon?.Target;

    public Task EnableAttackCamera() => _activatePigeon?.ChangeToAttackCamera() ?? Task.CompletedTask;

    public async Task ShootBoss(WeaponTarget target)
    {
        if (_activatePigeon is null)
            return;
        await _activatePigeon.AttackBoss(target);
        TargetHit?.Invoke();
    }

    public Task ShootLaneObject(WeaponTarget target) => _activatePigeon?.AttackLaneObject(target) ?? Task.CompletedTask;

    public Task DisableAttackCamera() => _activatePigeon?.ChangeBackToNormalCamera() ?? Task.CompletedTask;

    public async Task KillActivePigeon()
    {
        // The local keeps the steps on the same pigeon, even if another is made active during an
        // await. The pigeon counts as alive until its camera is back to normal; only then does
        // AlivePigeons drop.
        if (_activatePigeon is not { } pigeon)
            return;
        await pigeon.ChangeToHitCamera();
        await pigeon.KillPigeon();
        await pigeon.ChangeBackToNormalCamera();
        _alivePigeons.Remove(pigeon);
        _activatePigeon = null;
    }

    public void Deactivate() => pathTransform.SceneObject.IsActive = IsActive = false;

    public void Destroy()
    {
        TargetHit = null;
        foreach (var pigeon in _bossPigeons)
            pigeon.Destroy();
        // The path transform is null if Init was never called; _bossPigeons is then empty too.
        Objects.Destroy(pathTransform?.SceneObject);
    }

    public void Reset()
    {
        _alivePigeons.Clear();
        _alivePigeons.AddRange(_bossPigeons);
        _activatePigeon = null;
        foreach (var pigeon in _bossPigeons)
            pigeon.Reset();
    }

    private void FollowCharacter() => pathTransform.PlaceAhead(_characterPathTransform, Distance, Lane.Middle);

    private BossPigeonController CreatePigeon(BossPigeonMainView.BossPigeonSlot slot, int index)
    {
        // The remainder wraps the templates around: with five slots and two templates, the slots
        // get templates 0, 1, 0, 1, 0.
        var view = Objects.Instantiate(viewPrefabs[index % viewPrefabs.Length], slot.Slot);
        BossPigeonMainView.ResetPosition(view.Transform);
        return factory.CreateController(view, slot.Slot, slot.ParentAnimator, slot.AttackCamera, slot.HitCamera);
    }
}
