namespace Talvo.Rendering;

/// <summary>Placeholder for passing baked shadow maps to moving objects. None exist: each street carries its own baked lighting.</summary>
public class ShadowmapManager;
