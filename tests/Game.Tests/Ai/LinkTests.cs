/*
 * Builds two separate concrete floors in a running match, joins them by one link and checks that
 * officers cross it, whatever its kind. AddCourse lays the floors, bakes the navigation mesh and
 * puts the course into the scene; only then are two officers given a goal on the far side. Once
 * both have arrived, a path query with restricted tags has to fail, which confirms that there is
 * no plain way across.
 */
using Content.Levels;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static Engine.Behaviours.Trees;

namespace Game.Tests.Ai;

/// <summary>Two floors with nothing between them but a link, which appears while a match is running.</summary>
public sealed class LinkTests
{
    private static readonly Vector3 Floor = new(200, 0, 0);

    /// <summary>
    /// The gap is 0.4 shorter than the z given here. With 3 the near slab ends at -0.1 and the far
    /// one begins at 2.5, which leaves 2.6; the jump has 1.8.
    /// </summary>
    [Theory]
    [InlineData("climb", 3, 3)]
    [InlineData("vault", 3, 0)]
    [InlineData("drop", 3, -3)]
    [InlineData("rappel", 3, -3)]
    [InlineData("jump", 2.2f, 0)]
    public void An_officer_takes_the_only_way_to_the_other_side(string kind, float ahead, float up)
    {
        using var match = TestMatch.Start("Tutorial");
        var (from, to) = (Floor + new Vector3(0, 0, -0.6f), Floor + new Vector3(0, up, ahead));
        AddCourse(from, to, new PlanLink("way", kind, from, to, "police", false, 2, []));
        var goal = to + new Vector3(0, 0, 3);
        // They start two to the left and two to the right of the link, so both have to come to the
        // middle and share it.
        var officers = new[] { -2, 2 }
            .Select(side =>
                match.Think(
                    from + new Vector3(side, 0, -2),
                    Sequence(new MoveToPos { TargetPosition = goal }, Wait(1000))
                )
            )
            .ToArray();

        match.Until(() => Array.TrueForAll(officers, HasArrived), seconds: 20);

        // Being there is not enough: an officer must also have left the state in which he crossed.
        officers.ShouldAllBe(officer =>
            officer.SceneObject.Require<CharacterStateMachine>().CurrentState == CharacterState.Ready
        );
        match
            .Host.Application.Navigation.Run(new NavigationPath(from, goal) { AllowedTags = 1 })
            .HasError.ShouldBeTrue();

        bool HasArrived(AiAgent officer) => Vector3.Distance(officer.Transform.Position, goal) < 1.2f;
    }

    private static void AddCourse(Vector3 from, Vector3 to, PlanLink way)
    {
        var builder = new LevelBuilder("Course");
        builder.Solid(from + new Vector3(-4, -0.3f, -6), from + new Vector3(4, 0, 0.5f), Surface.Concrete);
        builder.Solid(to + new Vector3(-4, -0.3f, -0.5f), to + new Vector3(4, 0, 6), Surface.Concrete);
        builder.AddLink(way);
        var course = builder.Root;
        // Baking reads the course as it stands, so the slabs and the link have to be in it before
        // this.
        course.Add(
            new NavigationSurface
            {
                Mesh = NavigationBaker.Bake(course, new NavigationSettings { Anchors = [from, to] }),
            }
        );
        course.Instantiate();
    }
}
