using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Ai;

namespace Game.Tests.Ai;

public sealed class DetourTests
{
    /// <summary>A wall with two gaps lies across the way, the nearer one to the right.</summary>
    [Theory]
    [InlineData(4, -1)]
    [InlineData(-7, 1)]
    public void The_police_take_the_gap_where_nobody_waits_for_them(float enemyX, int side)
    {
        using var game = new TestApplication();
        var level = OfficeBlock.Group(
            Blockout.Block(-20, -1, -10, 20, 0, 40),
            Blockout.Block(-20, 0, 0, -8, 3, 0.5f),
            Blockout.Block(-6, 0, 0, 3, 3, 0.5f),
            Blockout.Block(5, 0, 0, 20, 3, 0.5f)
        );
        level.Add(new NavigationSurface { Mesh = NavigationBaker.Bake(level, new() { Anchors = [new(0, 0, -5)] }) });
        var enemy = game.Create("Enemy").Add<AiAgent>();
        enemy.Transform.Position = new(enemyX, 0, -1);
        var (start, target) = (new Vector3(0, 0, -6), new Vector3(0, 0, 6));

        var plain = game.Application.Navigation.Run(new NavigationPath(start, target));
        var wary = game.Application.Navigation.Run(SwatABPath.Construct(start, target, [enemy], 10, true));

        SideOf(plain).ShouldBe(1);
        SideOf(wary).ShouldBe(side);

        static int SideOf(NavigationPath path) => Math.Sign(path.Points.MinBy(point => Math.Abs(point.Z - 0.25f)).X);
    }

    [Fact]
    public void An_officer_comes_out_from_behind_an_open_door_which_his_path_knows_nothing_of()
    {
        using var match = TestMatch.Start("MarketrowHeist");
        var beyond = new Vector3(-8, 4.2f, 18.6f);
        match.Open("board door");
        match.Pass(3);

        var officer = match.Think(new(-10.145f, 4.25f, 20.35f), new MoveToPos { TargetPosition = beyond });

        match.Until(() => Vector3.Distance(officer.Transform.Position, beyond) < 1, seconds: 15);
    }
}
