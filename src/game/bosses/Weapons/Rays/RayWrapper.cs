namespace Talvo.Bosses;

/// <summary>An active ray and its target.</summary>
public readonly record struct RayWrapper(Ray Ray, WeaponTarget Target);
