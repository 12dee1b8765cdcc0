using Stage;

namespace Korvat.Utils.DynamicResource;

public sealed class DynamicResourceMaterial : DynamicResourceGeneric<Material>;
