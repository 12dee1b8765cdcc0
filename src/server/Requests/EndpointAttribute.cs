namespace Talvo.Server.Requests;

/// <summary>
/// Marks the handler of an endpoint's requests. A method that takes a <see cref="PlayerRequest"/> is called for signed-in
/// players only; one that takes a <see cref="Request"/> for anybody.
/// <code>
/// [Endpoint("inventory/buy_and_use_item")]
/// public static JObject Revive(PlayerRequest request)
/// {
///     var revive = request.Row(REFERENCE, request.Balance.ReviveItems);       // rejects an unknown id
///     request.Ledger.Take(revive.Price1Types[0], revive.Price1Values[0]);     // rejects if unaffordable
///     return new();                                                           // inventory changes are added
/// }
/// </code>
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class EndpointAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
