/*
 * Sets up the police side of the tutorial: where officers may stand, what shows that the alarm has
 * gone, and the step that is won by killing three of them. Wire prepares the level, while Send
 * hangs the three arrivals on the scene object of the ClearTheYard step. TutorialStory takes that
 * step into its chain.
 */
using Content.Heist;
using Content.Simulation;
using Content.Ui;
using Engine.Mathematics;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The fight in the yard: three officers come round the wall one after the other, each better armed.</summary>
internal static class TutorialPolice
{
    private const float YardFloor = 0.15f;

    /// <summary>
    /// Amount has to match the number of officers that Send brings: with fewer sent, the count of 3
    /// could not be reached by them alone.
    /// </summary>
    public static Objective ClearTheYard { get; } =
        new("ClearYard", "OBJECTIVE_CLEAR_YARD", Icons.Skull, Signal.Kill, Amount: 3) { Extras = Send };

    public static void Wire(LevelWiring wiring)
    {
        wiring.AddPost("by the bins", new(12, YardFloor, 18), heading: 262);
        wiring.AddPost("behind the skip", new(9, YardFloor, 21.6f), heading: 220);
        wiring.AddPost("by the crates", new(16, YardFloor, 20), heading: 250);
        wiring.AddPost("beyond the van", new(-2, YardFloor, 18.5f), heading: 110);
        wiring.AddPost("facing the door", new(4.8f, YardFloor, 21.5f), heading: 180);
        ArriveByCar(wiring);
        wiring.ShowOnAlarm(
            wiring.PutAlarmLamp("shop alarm", new(new(2.45f, 3.2f, 8.34f))),
            wiring.PutAlarmLamp("office alarm", new(new(13, 2.9f, 8.34f))),
            wiring.PutAlarmLamp("packing alarm", new(new(6.4f, 2.9f, 14.9f))),
            // Its light comes through the shop's windows.
            wiring.PutPoliceCar("car in the street", new(6.4f, 1.6f, -3.6f), "SirenArrives")
        );
        wiring.LetPoliceLeave();
        wiring.KeepReady(
            new(Police.Constable.Value.SceneObject, 1),
            new(Police.Sergeant.Value.SceneObject, 1),
            new(Police.RiotOfficer.Value.SceneObject, 1)
        );
    }

    private static void ArriveByCar(LevelWiring wiring)
    {
        var car = wiring.PutPoliceCar("car in the lane", new(20.4f, 3.1f, 24.6f), "SirenArrives");
        // Spans x 16.6 to 21.8 and reaches 2 above the yard's floor. The car in the lane waits for
        // police to enter here, unlike the one in the street, which goes by the alarm.
        var roundTheWall = new Bounds(new(16.6f, YardFloor, 15.8f), new(21.8f, YardFloor + 2, 18.4f));
        wiring.Volume("round the wall", roundTheWall).ShowWhenPoliceEnter(car);
    }

    private static void Send(SceneObject objective)
    {
        // Single throws unless exactly one group is called "lane", and that group needs at least
        // three points. They are used from the last to the first, with delays 0, 6 and 12.
        var lane = Tutorial.Plan.Spawns.Single(spawns => spawns.Id == "lane").Points;
        objective.SendOnStart(Police.Constable, lane[2], delay: 0);
        objective.SendOnStart(Police.Sergeant, lane[1], delay: 6);
        objective.SendOnStart(Police.RiotOfficer, lane[0], delay: 12);
    }
}
