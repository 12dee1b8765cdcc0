namespace Talvo.Bosses;

/// <summary>Makes the weapons of one kind.</summary>
public interface WeaponControlFactory;
