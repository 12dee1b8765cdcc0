/*
 * Holds a DateTime for a preference variable, starting at DateTime.MinValue.
 */
namespace Korvat.Security;

public struct DateTimeWrapper : ITypeWrapper<DateTime>
{
    public DateTime Value { get; set; }
}
