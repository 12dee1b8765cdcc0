using Stage;

namespace Korvat.Utils.DynamicResource;

public sealed class DynamicResourceTexture : DynamicResourceGeneric<Texture>;
