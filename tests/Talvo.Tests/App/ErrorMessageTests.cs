/*
 * Checks the text shown to the player for a failed request, built from the HTTP status and the
 * optional JSON body. TextOf calls the error handler directly, so no request has to fail. The
 * tests cover the built-in texts, the case of an unreachable server and the texts supplied by a
 * language.
 */
using System.Net;
using Korvat.Client.Network;
using Korvat.Json;

namespace Talvo.Tests.App;

public sealed class ErrorMessageTests : AppTest
{
    /// <summary>
    /// Without a body the status decides: 0 is a network error, others are given by name. With a
    /// body the error code selects the text, and details such as dates or a comment are filled in;
    /// missing ones leave gaps, as in "from  to .".
    /// </summary>
    [Theory]
    [InlineData(0, null, "Network error")]
    [InlineData(404, null, "Http error: NotFound")]
    [InlineData(500, """{"errorcode": 2003}""", "Internal server error. Errorcode: 2003")]
    [InlineData(400, """{"errorcode": 2005}""", "Error\r\n\r\n ErrorCode: 2005 ")]
    [InlineData(400, """{"errorcode": 7001}""", "InvalidTaskId")]
    [InlineData(400, """{"errorcode": 8}""", "A software update is required. Please install a new version.")]
    [InlineData(400, """{"errorcode": 10}""", "Server maintenance!")]
    [InlineData(
        400,
        """{"errorcode": 10, "info": {"sd": "noon", "ed": "one"}}""",
        "Server maintenance! Scheduled from noon to one. Info: "
    )]
    [InlineData(400, """{"errorcode": 10, "info": "Tea"}""", "Server maintenance! Scheduled from  to . Info: Tea")]
    [InlineData(400, """{"errorcode": 1008, "exp": "soon", "com": "Rude"}""", "Account suspended until\r\n \r\n(Rude)")]
    public void Every_failure_has_a_text_before_there_is_a_language(int status, string? body, string text) =>
        Assert.Equal(text, TextOf(status, body));

    [Fact]
    public void An_unreachable_server_is_reported_as_a_connection_error()
    {
        // While the scripted server is unavailable, the connection text wins even over the error
        // code in the body.
        Server.Status = HttpStatusCode.ServiceUnavailable;
        Assert.Equal("Please check your internet connection!", TextOf(503, """{"errorcode": 2005}"""));

        Server.Status = HttpStatusCode.OK;
        Assert.Equal("Http error: ServiceUnavailable", TextOf(503, null));
    }

    [Fact]
    public void Texts_of_the_language_come_before_the_built_in_ones()
    {
        Texts.DefaultTexts = new() { ["AccountSuspended"] = "Out until {0}, for {1}", ["Errorcode_PROD"] = "Fault {9}" };

        // The expiry counts as UTC and is written in the culture of the device, so the expected
        // text is built the same way.
        var end = new DateTime(2025, 3, 4, 5, 6, 7, DateTimeKind.Utc).ToString(Stage.Device.Culture);
        Assert.Equal(
            $"Out until {end}, for singing",
            TextOf(400, """{"errorcode": 1008, "exp": "2025-03-04T05:06:07", "com": "singing"}""")
        );
        // Placeholder 9 has no argument, and string.Format would throw on it. The text must
        // therefore come back unformatted.
        Assert.Equal("Fault {9}", TextOf(400, """{"errorcode": 1007}"""));
    }

    private static string TextOf(int status, string? body) =>
        Finish(
            ErrorHandler.CreateNetworkErrorMessage(
                (HttpStatusCode)status,
                body == null ? null : new HttpResponseContent(JsonParser.ParseObject(body))
            )
        );
}
