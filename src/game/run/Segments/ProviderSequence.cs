/*
 * Wraps an array of segment providers that is empty by default.
 */
namespace Talvo.Track;

public class ProviderSequence
{
    public SegmentProvider[] Providers = [];
}
