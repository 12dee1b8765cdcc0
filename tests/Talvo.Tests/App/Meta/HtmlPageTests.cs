/*
 * Feeds small pages to HtmlPage.Parse and compares the resulting heading, label markup and image
 * address.
 */
using Talvo.GUI;

namespace Talvo.Tests.App.Meta;

public sealed class HtmlPageTests
{
    /// <summary>
    /// White space within text shrinks to one space, paragraphs are split by an empty line, and a
    /// "&lt;" that opens no tag is kept. The first image wins, and "../more" is resolved against
    /// the page's address.
    /// </summary>
    [Theory]
    [InlineData("Plain text", "", "Plain text", "")]
    [InlineData("<H1>A <i>new</i> day</H1>\n<p>One\n  two</p> <p>R&amp;D<br/>3 < 4</p>", "A new day", "One two\n\nR&D\n3 < 4", "")]
    [InlineData("<!DOCTYPE html><script>run()</script><style>p {}</style><!-- <p>x</p> -->Safe", "", "Safe", "")]
    [InlineData("<img alt='' src=\"First\"><img src='Second'><b>Now</b>", "", "<color=#C81E3C>Now</color>", "First")]
    [InlineData("<a href='../more'>More</a>", "", "<link=https://news.example/more><color=#1B5FE0>More</color></link>", "")]
    public void A_page_is_reduced_to_a_heading_label_markup_and_an_image(string html, string heading, string body, string image) =>
        Assert.Equal(new(heading, body, image), HtmlPage.Parse(html, "https://news.example/today/"));
}
