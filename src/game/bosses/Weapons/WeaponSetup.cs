using Stage;

namespace Talvo.Bosses;

/// <summary>Base class of authored weapon settings.</summary>
public abstract class WeaponSetup : DataAsset;
