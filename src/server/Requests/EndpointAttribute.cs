namespace Talvo.Server.Requests;

/// <summary>
/// Marks what answers the requests to an address. A method that takes a <see cref="PlayerRequest"/> is called for signed-in
/// players only; one that takes a <see cref="Request"/> for anybody.
/// <code>
/// [Endpoint("messages/read")]
/// public static JObject Read(PlayerRequest request)
/// {
///     var message = request.Player.Messages.Find(message => message.Id == request.Whole&lt;int&gt;(MESSAGE_ID));
///     ...
///     return new();
/// }
/// </code>
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class EndpointAttribute(string address) : Attribute
{
    public string Address { get; } = address;
}
