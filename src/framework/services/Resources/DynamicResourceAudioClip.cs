using Stage;

namespace Korvat.Utils.DynamicResource;

public sealed class DynamicResourceAudioClip : DynamicResourceGeneric<AudioClip>;
