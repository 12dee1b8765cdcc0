namespace Talvo.Bosses;

public static class WeaponControlExtensions
{
    /// <summary>Runs the whole sequence of a shot, and returns true if it hit.</summary>
    /// <param name="beforeShot">Awaited between the pre-shoot effect and the shot.</param>
    public static async Task<bool> FireAt(this WeaponControl weapon, WeaponTarget target, Func<Task>? beforeShot = null)
    {
        await weapon.Target(target);
        await weapon.PlayPreShootEffect();
        if (beforeShot is not null)
            await beforeShot();
        if (!await weapon.Shoot())
            return false;
        await weapon.PlayPostShootEffect();
        await weapon.StopTarget(target);
        return true;
    }
}
