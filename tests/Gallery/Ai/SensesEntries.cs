/*
 * Stages a hall in which guards with different views of the same heister can be compared. The
 * network session has to run and the match be spawned before the WatchedPlace is made from its
 * scope. From then on Stroller moves the heister and makes his noise, while a SensesGauge on each
 * guard draws what he notices and fills his row in the SensesRecord.
 */
using Content.Characters;
using Content.Levels;
using Content.Looks;
using Content.Materials;
using Engine.Animation;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Support;
using Surface = Content.Levels.Surface;

namespace Gallery.Ai;

/// <summary>Three guards and a heister who walks by: whom each notices, how soon, and by which sense.</summary>
internal static class SensesEntries
{
    [GalleryEntry(At = 6.5)]
    public static async Task WhoNoticesWhom(Stage stage)
    {
        stage.Add(BakeHall());
        stage.LookFrom(new(0, 9.6f, -5.7f), new(0, 0, 2.1f), 52).SceneObject.Add(PictureLooks.Night());

        var match = CharacterTemplates.RunningMatch();
        var runner = stage.Create("Session").Add<NetworkRunner>();
        var scope = CharacterScope.Build(runner);
        await runner.StartAloneAsync(scope, match);
        runner.Spawn(match);

        var place = new WatchedPlace(scope);
        // This is the last of the Stroller's corners, so he sets out along the near side towards x
        // = -6.4.
        var heister = place.AddTarget(new Pose(new(6.2f, 0, -1)));
        heister.SceneObject.Add(new Stroller(place, heister, Crew.All[0].Value));
        var record = new SensesRecord(stage);
        // Heading 180 faces down the z axis towards the heister's round, and 0 faces away from it.
        AddGuard("By the desk, looks down the hall", new(-4.6f, 0, 7), 180);
        AddGuard("Behind the screen", new(0.4f, 0, 5.2f), 180);
        AddGuard("Looks away, but has ears", new(5, 0, 2.6f), 0);

        void AddGuard(string name, Vector3 feet, float heading)
        {
            var guard = place.AddGuard(new Pose(feet, Quaternion.Euler(0, heading)));
            People.Guard.Value.Instantiate(guard.SceneObject).Require<Animator>().Play("Watch");
            // The gauges share one heister but have a row each.
            guard.SceneObject.Add(new SensesGauge(place, heister, record.AddRow(name)));
        }
    }

    private static SceneObject BakeHall()
    {
        var level = new LevelBuilder("Hall");
        var style = new RoomStyle(
            Palette.Parquet,
            Surface.Concrete,
            Palette.Concrete,
            Palette.Concrete,
            Palette.DarkSteel
        );
        level.Room("Hall", new Bounds(new(-8, 0, -6), new(8, 12, 9)), style).TexelsPerMetre = 4;
        // Stands 2.2 high between the second guard at z = 5.2 and the round, which reaches z =
        // 1.4. The desk below is only 0.9 high.
        level.Use(Palette.Oak).SolidBlock(new(-2.2f, 0, 2.6f), new(3, 2.2f, 2.8f), Surface.Wood, 0.02f);
        level.Use(Palette.Oak).SolidBlock(new(-6.4f, 0, 4.6f), new(-3.6f, 0.9f, 5.3f), Surface.Wood, 0.02f);
        // Three by two positions give six lamps.
        foreach (var x in (float[])[-4.5f, 0, 4.5f])
        foreach (var z in (float[])[-2, 5])
            level.Light(new(x, 3.4f, z), 0xFFE6C8, 9, range: 9);

        return level.Bake();
    }
}
