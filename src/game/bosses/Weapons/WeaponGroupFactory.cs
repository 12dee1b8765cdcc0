namespace Talvo.Bosses;

/// <summary>Makes the group of weapons that a boss carries.</summary>
public interface WeaponGroupFactory;
