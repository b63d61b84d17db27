using Content.Levels;
using Engine.Audio;
using RadazUvodarIderezi.Scripts.Heist;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Heist;

/// <summary>The steps of the tutorial, done with mouse and keys.</summary>
internal sealed class LanternLoans(TestMatch match, MatchPlayer player)
{
    public static readonly Vector3 AtTheVan = new(2, 0.15f, 18.4f);
    public static readonly Vector3 BeforeTheStrongroom = new(14.7f, 0.3f, 5.7f);
    public static readonly Vector3 BesideTheDesk = new(12.6f, 0.3f, 5.7f);

    public static LevelPlan Plan => Content.Levels.Tutorial.Plan;

    public Drill Drill => player.All<Drill>().Single();

    public NPCTieDown Broker => player.All<NPCTieDown>().Single(each => each.Transform.Position.Z > 5);

    /// <summary>For who comes masked, and wants to be noticed by nobody.</summary>
    public LanternLoans AfterHours()
    {
        match.Host.All<HeistAlertnessIndicator>().ForEach(one => match.Host.Runner.Despawn(one.Object));
        return this;
    }

    public void ShouldBeAsked(string objective)
    {
        match.Pass(0.5f);
        player
            .Scope.Resolve<LevelObjectiveDirector>()
            .GetModel()
            .CurrentLevelObjective.Value!.Description.Value.ShouldBe(objective);
    }

    public void ShouldRead(string text) => match.Until(() => player.Game.Screen.ShownTexts.Contains(text), seconds: 20);

    public void ShouldHear(string sound, Vector3 from) =>
        player
            .Application.Scenes.FindAll<AudioSource>()
            .Where(source => source.IsPlaying && Vector3.Distance(source.Transform.Position, from) < 5)
            .Select(source => source.Clip?.Name ?? "")
            .ShouldContain(name => name.Contains(sound));

    public bool Hears(string sound) =>
        player
            .Application.Scenes.FindAll<AudioSource>()
            .Exists(source => source.IsPlaying && source.Clip?.Name.StartsWith(sound) == true);

    /// <summary>Looks at it, reads its prompt, and holds the button for a little longer than it takes.</summary>
    public void Use(Vector3 point, string prompt, float seconds)
    {
        // Until the aim has settled, the prompt may be that of something he has looked past.
        player.LookAt(point);
        match.Pass(0.3f);
        player.LookAt(point);
        ShouldRead(prompt);
        player.Hold(InteractUp, seconds + 0.4f);
        match.Pass(0.2f);
    }

    public void Open(string door, Vector3 from, string prompt = "Open")
    {
        player.WalkTo(from);
        Use(Plan.Opening(door).Sill.Position + new Vector3(0.1f, 1.2f, 0.1f), prompt, 0.6f);
        match.Pass(1);
    }

    /// <summary>Creeps up behind him.</summary>
    public void TieUpTheBroker()
    {
        player.Press(Crouch).WalkTo(new Vector3(2, 0.3f, 6.4f)).WalkTo(Broker.Transform.Position, within: 0.9f);
        Use(Broker.Transform.Position + new Vector3(0, 1.2f, 0), "Tie up", 2);
        player.Press(Crouch);
    }

    public void TakeTheCard()
    {
        player.WalkTo(new Vector3(4.4f, 0.3f, 6.6f));
        Use(player.All<ObjectiveItem>().Single().Transform.Position, "Take the keycard", 1);
    }

    public void OpenTheOffice() => Open("office door", from: new(8.8f, 0.3f, 7.1f), "Use the keycard");

    public void SetTheDrill()
    {
        player.WalkTo(new Vector3(14.4f, 0.3f, 6.6f));
        Use(player.All<DrillPlacer>().Single().Transform.Position, "Set the drill", 3);
    }

    public void FixTheDrill() => Use(Drill.Transform.Position, "Fix the drill", 2);

    public void HackTheComputer()
    {
        player.WalkTo(new Vector3(13.2f, 0.3f, 5.2f));
        Use(
            player.All<HackableComputer>().Single().Transform.Position + new Vector3(0, 0.1f, 0),
            "Hack the computer",
            3
        );
    }

    public void AwaitTheStrongroom()
    {
        player.WalkTo(new Vector3(15.6f, 0.3f, 5.6f));
        match.Until(() => player.All<Door>().Single(door => door.Name == "strongroom door").DoorOpen, seconds: 30);
    }

    public void TakeTheCash(int bundles = 6)
    {
        player.WalkTo(new Vector3(14.7f, 0.3f, 11));
        foreach (var place in player.All<LootItem>().Take(bundles).Select(each => each.Transform.Position).ToList())
        {
            Use(place + new Vector3(0, 0.12f, 0), "Put it in the bag", 1);
        }
    }

    /// <summary>From the strongroom, round its open door, of which the paths know nothing.</summary>
    public void GoToThePackingRoom()
    {
        player.WalkTo(BeforeTheStrongroom).WalkTo(BesideTheDesk);
        Open("packing door", from: new(1.6f, 0.3f, 7.4f));
    }

    public void OpenTheYard() => Open("yard door", from: new(4.6f, 0.3f, 14));
}
