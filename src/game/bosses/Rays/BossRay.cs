using Stage;

namespace Talvo.Bosses;

/// <summary>Keeps its object turned towards the boss.</summary>
public class BossRay : Script
{
    private Transform? _target;

    public void OnBossPosition(Transform tr) => _target = tr;

    protected override void OnFrame()
    {
        if (_target.Exists())
            Transform.LookAt(_target.Position);
    }
}
