using Stage;

namespace Talvo.Bosses;

/// <summary>The base of all kinds of weapons, as they are authored.</summary>
public abstract class WeaponSetup : DataAsset;
