/*
 * Holds an ordered set of weapons and an index to the current one. ChooseNext moves that index to
 * an enabled weapon, while activation, deactivation and updates reach the enabled weapons alone.
 * Resets and the enable switches apply to all of them. An empty group is valid and has no current
 * weapon.
 */
using Korvat.Utils;
using Stage;

namespace Talvo.Bosses;

/// <inheritdoc cref="WeaponGroup"/>
public class BaseWeaponGroup : WeaponGroup
{
    /// <summary>If false, each weapon waits for the one before it.</summary>
    public bool ActivateAtOnce;

    /// <inheritdoc cref="ActivateAtOnce"/>
    public bool DeactivateAtOnce;
    public bool RandomOrder;

    private WeaponControl[] _weapons = [];
    private int _currentWeapon;

    public bool HasWeapons => _weapons.Length > 0;

    public WeaponControl[]? Weapons
    {
        get => _weapons;
        set
        {
            // Null counts as empty. The index is pulled into the new range: with index 3 and two
            // new weapons it becomes 1.
            _weapons = value ?? [];
            if (HasWeapons)
                _currentWeapon = Math.Min(_currentWeapon, _weapons.Length - 1);
        }
    }

    public WeaponControl? Current
    {
        get => HasWeapons ? _weapons[_currentWeapon] : null;
        set
        {
            // A weapon that isn't in the group, or null, leaves the choice as it was.
            if (Array.IndexOf(_weapons, value) is >= 0 and var index)
                _currentWeapon = index;
        }
    }

    public WeaponControl? ChooseNext()
    {
        if (!HasWeapons)
            return null;
        var start = RandomOrder
            ? RandomUtils.Range(CosmeticRandom.Generator, 0, _weapons.Length, without: _currentWeapon)
            : _currentWeapon + 1;
        // Tries each weapon once, wrapping at the end. With three weapons and index 2, an ordered
        // search starts at 3 and checks 0, 1, 2, so the current weapon is chosen again if no other
        // is enabled. If none is enabled, the index stays.
        for (var step = 0; step < _weapons.Length; step++)
            if (_weapons[(start + step) % _weapons.Length] is { IsEnabled: true } weapon)
                return Current = weapon;
        return null;
    }

    public Task ActivateAll() => RunOnEnabled(weapon => weapon.Activate(), ActivateAtOnce);

    public Task DeactivateAll() => RunOnEnabled(weapon => weapon.Deactivate(), DeactivateAtOnce);

    public void Update(float deltaTime)
    {
        foreach (var weapon in _weapons)
            if (weapon.IsEnabled)
                weapon.OnUpdate(deltaTime);
    }

    public void EnableAll() => Array.ForEach(_weapons, weapon => weapon.IsEnabled = true);

    public void DisableAll() => Array.ForEach(_weapons, weapon => weapon.IsEnabled = false);

    public void ResetWeapons() => Array.ForEach(_weapons, weapon => weapon.Reset());

    /// <summary>
    /// Also goes back to the first weapon, unlike ResetWeapons, which keeps the current one.
    /// </summary>
    public void Reset()
    {
        _currentWeapon = 0;
        ResetWeapons();
    }

    private async Task RunOnEnabled(Func<WeaponControl, Task> step, bool atOnce)
    {
        // The sequence is lazy, so a step starts only when it is enumerated.
        var steps = _weapons.Where(weapon => weapon.IsEnabled).Select(step);
        // WhenAll enumerates the whole sequence and so starts all steps together. The loop checks
        // IsEnabled just before each step, so a weapon disabled during an earlier wait is skipped.
        if (atOnce)
            await Task.WhenAll(steps);
        else
            foreach (var running in steps)
                await running;
    }
}
