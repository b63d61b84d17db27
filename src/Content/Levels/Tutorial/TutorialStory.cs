using Content.Baking;
using Content.Heist;
using Content.Ui;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>What the newcomer is asked to do at Lantern Loans, and what tells that he has done it.</summary>
[Package("Match")]
internal static class TutorialStory
{
    private static readonly Signal AtTheGlass = Signal.Entered(1);
    private static readonly Signal BehindTheCounter = Signal.Entered(MetaDataLocation.TutorialBehindCiv);
    private static readonly Signal OfficeOpened = Signal.DoorOpened(2);
    private static readonly Signal YardOpened = Signal.DoorOpened(4);
    private static readonly Signal AtTheVan = Signal.Entered(5);

    public static ObjectiveChain Objectives { get; } =
        new(
            nameof(Tutorial),
            new("Look", "OBJECTIVE_LOOK_AT_STRONGROOM", Icons.Eye, AtTheGlass) { Briefing = "GetInside" },
            new("GetBehind", "OBJECTIVE_GET_BEHIND_COUNTER", Icons.Unseen, BehindTheCounter)
            {
                Briefing = "FindTheKey",
            },
            new("OpenOffice", "OBJECTIVE_OPEN_OFFICE", Icons.Unlocked, OfficeOpened) { Praise = "ObjectiveDone" },
            new("OpenYard", "OBJECTIVE_OPEN_YARD", Icons.Exit, YardOpened) { Briefing = "Escape" },
            TutorialPolice.ClearTheYard,
            new("Leave", "OBJECTIVE_GET_TO_VAN", Icons.Van, AtTheVan) { Briefing = "VanIsReady" }
        );

    public static void Wire(LevelWiring wiring, Dictionary<string, Door> doors)
    {
        var look = wiring.Plan.Thing("look").At;
        var glass = new Bounds(look + new Vector3(-1.2f, 0, -1.2f), look + new Vector3(2.6f, 2, 1.4f));
        Mark("Look", wiring.Volume("at the glass", glass).PublishesOnEntering(AtTheGlass), 0.4f);
        Mark("GetBehind", wiring.AtZone("behind him").PublishesOnEntering(BehindTheCounter), 0);
        Mark("OpenOffice", doors["office door"].SceneObject.PublishesOnTrigger(OfficeOpened), 1.7f);
        doors["office street"].SceneObject.PublishesOnTrigger(OfficeOpened);
        Mark("OpenYard", doors["yard door"].SceneObject.PublishesOnTrigger(YardOpened), 1.5f);
        wiring
            .AtZone("delivery")
            .PublishesOnEntering(AtTheVan)
            .AddObjectiveMarker(HudMarkers.Escape, 0, Objectives.IndexOf("Leave"));
    }

    private static void Mark(string objective, SceneObject thing, float height) =>
        thing.AddObjectiveMarker(HudMarkers.Objective, height, Objectives.IndexOf(objective));
}
