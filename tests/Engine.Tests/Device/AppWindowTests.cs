/*
 * Checks that the window passes only web addresses on to its UrlOpened listeners, and that a
 * throwing CloseRequested listener cannot keep the application open.
 */
using Engine.Device;

namespace Engine.Tests.Device;

public sealed class AppWindowTests
{
    [Theory]
    [InlineData("https://example.org/help?topic=vault", true)]
    [InlineData("file:///bin/sh", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("--help", false)]
    public void Only_web_pages_are_opened(string address, bool isOpened)
    {
        using var game = new TestApplication();
        var opened = new List<string>();
        game.Application.Window.UrlOpened += url => opened.Add(url.AbsoluteUri);

        game.Application.Window.OpenUrl(address).ShouldBe(isOpened);

        // The listener records the normalised address, so an accepted sample must already be
        // written in that form.
        opened.ShouldBe(isOpened ? [address] : []);
    }

    [Fact]
    public void A_window_closes_even_if_the_game_s_farewell_fails()
    {
        using var game = new TestApplication();
        game.Application.Window.CloseRequested += () => throw new InvalidOperationException("Broken.");

        // The exception is caught and logged once, and turns the exit code to 1.
        game.Application.Window.RequestClose();

        (game.Application.ExitCode, game.TakeErrors().Count).ShouldBe((1, 1));
    }
}
