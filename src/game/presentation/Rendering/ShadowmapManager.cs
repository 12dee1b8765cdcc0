namespace Talvo.Rendering;

/// <summary>The place for what hands baked shadow tiles to moving things. There are no such tiles yet: each street brings its own light.</summary>
public class ShadowmapManager;
