/*
 * Shows shots being fired, what they leave on surfaces, and the dust of a vault door. Entries with
 * shooters call Open, then Enter for each character, then Fire, which returns as soon as enough
 * rounds have left the magazine. With At at 0 the picture then falls on the last shot, so nothing
 * that takes time may follow Fire. ShotImpacts plays its effects directly, without a shooter, and
 * VaultDust needs no room at all.
 */
using Content.Effects;
using Content.Firearms;
using Content.Geometry;
using Content.Levels;
using Engine.Async;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Support;

namespace Gallery.Characters;

/// <summary>Shots as a match shows them, in the bank's lobby. Each picture is of the moment of a flash.</summary>
internal static class ShotEntries
{
    private static readonly Vector3 Start = new(0, Bank.Floor, 5);

    [GalleryEntry]
    public static IEnumerable<Entry> ShotsInFirstPerson() =>
        from design in Arsenal.All
        from aims in new[] { false, true }
        select new Entry(
            $"Shot{design.Name}{(aims ? "Aimed" : "")}",
            async stage =>
            {
                var own = await Enter(await Open(stage), "Tavrin", design.Name, Start, yaw: 60, isOwn: true);
                own.SceneObject.Require<Puppet>().Input.DesiresAimDownSights = aims;
                await Fire(own, rounds: 3);
            }
        )
        {
            At = 0,
        };

    /// <summary>An officer hits a heister.</summary>
    [GalleryEntry(At = 0)]
    public static async Task ShotSeen(Stage stage)
    {
        var room = await Open(stage);
        await Enter(room, "Tavrin", "Porter", Start, isOwn: true);
        await Enter(room, "Benvar", "Tinker", Start + new Vector3(2, 0, 3.4f), yaw: 250);
        // The shooter enters last, once the others are ready. Yaw 90 looks along +x, and he stands
        // at the same z as Benvar, 4.5 to his left, so the shots go straight at him.
        await Fire(await Enter(room, "RiotOfficer", "Drover", Start + new Vector3(-2.5f, 0, 3.4f), yaw: 90), rounds: 3);
    }

    /// <summary>Concrete, marble, wood, carpet, metal, glass and flesh: above as they are hit, below what stays.</summary>
    [GalleryEntry(At = 0.1)]
    public static async Task ShotImpacts(Stage stage)
    {
        var room = await Open(stage);
        var effects = room.Scope.Resolve<FxFacade>();
        await Enter(room, "Tavrin", "Porter", Start, isOwn: true);
        // A plain wall 2 ahead of the viewer, as a backdrop for the marks.
        var wall = new MeshBuilder().Use(new Material("Wall") { Color = Color.Hex(0x5A6468) });
        wall.Picture(Start + new Vector3(0, 1.6f, 2), new(6, 3));
        wall.Build("Wall").AddTo(stage.Create("Wall"));
        foreach (var (surface, material) in Surfaces.Materials)
        {
            // The surface's number sets its column: 0 lies at x -1.5 and 5 at x 1. Flesh, which is
            // played after the loop and leaves no hole, takes the next place at 1.5.
            var point = Start + new Vector3(0.5f * (int)surface - 1.5f, 2.2f, 2);
            effects.PlayBulletImpactFx(material.Value, point, -Vector3.UnitZ, delay: 0);
            effects.LeaveBulletHole(material.Value, point - 0.6f * Vector3.UnitY, Vector3.UnitZ, delay: 0);
        }

        effects.PlayBulletImpactFleshFx(Start + new Vector3(1.5f, 2.2f, 2), -Vector3.UnitZ, delay: 0);
    }

    [GalleryEntry(At = 0.7)]
    public static void VaultDust(Stage stage)
    {
        stage.LookFrom(new(0, 1.6f, -3.5f), target: new(0, 1.4f, 0));
        DoorEffects.Unsealing.Value.Instantiate().Play();
    }

    private static Task<FittingRoom> Open(Stage stage)
    {
        stage.Add(Bank.Level.Value.Clone());
        return FittingRoom.OpenAsync();
    }

    /// <summary>
    /// Returns once the firearm is drawn, so that Fire can be called on the result.
    /// </summary>
    private static async Task<CharacterRenderRoot> Enter(
        FittingRoom room,
        string name,
        string firearm,
        Vector3 feet,
        float yaw = 0,
        bool isOwn = false
    )
    {
        var character = room.Enter(name, firearm, feet, yaw, isOwn);
        await Frame.Until(() => character.CurrentFirearmRenderer is not null);
        return character;
    }

    private static async Task Fire(CharacterRenderRoot shooter, int rounds)
    {
        await Frame.Delay(TimeSpan.FromSeconds(1.2));
        var (puppet, loadout) = (shooter.SceneObject.Require<Puppet>(), (IFirearmSupply)shooter._loadout);
        // With 12 rounds in the magazine and 3 to fire, the wait ends at 9. The magazine must hold
        // at least that many rounds, or the count can't get there and the wait has no end.
        var left = loadout.Ammunition.AmmoInMagazine - rounds;
        await Frame.Until(() =>
        {
            // A trigger that is let go between rounds serves every kind of firearm.
            puppet.Input.DesiresFiring = !puppet.Input.DesiresFiring;
            // At or below, since more than one round may go between two checks.
            return loadout.Ammunition.AmmoInMagazine <= left;
        });
        // The loop may end with the trigger pulled, so it's let go here to stop further shots.
        puppet.Input.DesiresFiring = false;
    }
}
