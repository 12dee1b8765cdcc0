namespace Talvo.Bosses;

/// <summary>The weapons of one attack, which take turns.</summary>
public interface WeaponGroup
{
    bool HasWeapons { get; }
    WeaponControl[]? Weapons { get; set; }

    /// <summary>Null without weapons. Setting a weapon from outside the group has no effect.</summary>
    WeaponControl? Current { get; set; }

    /// <summary>Makes the next enabled weapon current and returns it. Returns null if none is enabled.</summary>
    WeaponControl? ChooseNext();
    Task ActivateAll();
    Task DeactivateAll();
    void Update(float deltaTime);
    void EnableAll();
    void DisableAll();
    void ResetWeapons();

    /// <summary>Resets the weapons and makes the first one current.</summary>
    void Reset();
}
