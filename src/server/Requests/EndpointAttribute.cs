namespace Talvo.Server.Requests;

/// <summary>
/// Marks what answers the requests to an address. A method that takes a <see cref="PlayerRequest"/> is called for signed-in
/// players only; one that takes a <see cref="Request"/> for anybody.
/// <code>
/// [Endpoint("inventory/buy_and_use_item")]
/// public static JObject Revive(PlayerRequest request)
/// {
///     var revive = request.Row(REFERENCE, request.Balance.ReviveItems);       // refuses what is unknown
///     request.Ledger.Take(revive.Price1Types[0], revive.Price1Values[0]);     // refuses what is not there, tells the rest
///     return new();                                                           // what else the client wants to know
/// }
/// </code>
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class EndpointAttribute(string address) : Attribute
{
    public string Address { get; } = address;
}
