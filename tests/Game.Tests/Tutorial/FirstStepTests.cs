using Game.Tests.App;

namespace Game.Tests.Tutorial;

public sealed class FirstStepTests
{
    [Theory]
    [InlineData("See who else is hiring")]
    [InlineData("Other contract")]
    public void Whoever_has_seen_the_contracts_is_no_longer_sent_there(string way)
    {
        using var game = new TestGame();
        game.AwaitMainMenu();
        game.AwaitText("See who else is hiring");

        game.Screen.Click(way);
        game.Until(() => !game.Screen.ShownTexts.Contains("Open a safe"));
        game.Screen.Click("Crew");

        game.AwaitText("Open a safe");
        game.Screen.ShownTexts.ShouldNotContain("See who else is hiring");
    }
}
