using Stage;
using Talvo.Sounds;

namespace Talvo.Effects;

/// <summary>A pooled instance of a timed effect. When its time is up, it is deactivated and returned to the pool.</summary>
internal sealed class PooledEffect : Script
{
    private static readonly Dictionary<SceneObject, Stack<PooledEffect>> _pools = [];

    private SceneObject _template = null!;
    private float _timeLeft;

    static PooledEffect() => GameService.OnWillRestartApp.AddListener(_pools.Clear);

    /// <summary>Shows a pooled instance for a duration in game seconds.</summary>
    public static SceneObject Show(SceneObject template, Transform? parent, float seconds)
    {
        var effect = TryTake(template);
        var isReused = effect is not null;
        effect ??= Create(template);
        effect._timeLeft = seconds;
        effect.Transform.SetParent(parent, keepWorldPose: false);
        effect.SceneObject.IsActive = true;
        if (isReused)
            effect.SceneObject.Get<SoundPlayer>()?.PlayOnAwake();
        return effect.SceneObject;
    }

    protected override void OnFrame()
    {
        _timeLeft -= Clock.Delta;
        if (_timeLeft > 0)
            return;
        SceneObject.IsActive = false;
        Transform.SetParent(null);
    }

    /// <summary>Also covers a parent that is deactivated before the time is up.</summary>
    protected override void OnDisabled()
    {
        if (!this.Exists())
            return;
        SceneObject.IsActive = false;
        _pools[_template].Push(this);
    }

    private static PooledEffect? TryTake(SceneObject template)
    {
        if (!_pools.TryGetValue(template, out var pool))
            _pools[template] = pool = [];
        while (pool.TryPop(out var effect))
            if (effect.Exists())
                return effect;
        return null;
    }

    private static PooledEffect Create(SceneObject template)
    {
        var effect = Objects.Instantiate(template).Add<PooledEffect>();
        effect._template = template;
        return effect;
    }
}
