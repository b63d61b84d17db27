/*
 * Sets up pictures of gadgets, held throwables, class abilities, blasts and placed devices.
 * Gadgets needs no match and lays its models out in a studio. The other entries start with Enter,
 * which adds the bank, opens a room with abilities on and returns the viewer's own character once
 * its firearm is drawn. They then steer that character through its Puppet (Hold) or spawn network
 * objects through its Runner (SetUp, Blow), so nothing can be spawned before Enter has finished.
 * At counts seconds from the end of an entry's own task, which is why the waits stand inside the
 * methods.
 */
using Content.Abilities;
using Content.Levels;
using Engine.Async;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Match;
using Support;

namespace Gallery.Characters;

/// <summary>Abilities and throwables as a match shows them, in the bank's lobby.</summary>
internal static class AbilityEntries
{
    private static readonly Vector3 Start = new(0, Bank.Floor, 5);

    /// <summary>
    /// Pairs a heister with the class ability pictured on him. Held also uses the second column to
    /// leave these out of the throwables, so a class ability missing here would turn up there as
    /// something to throw.
    /// </summary>
    private static readonly (string Heister, string Ability)[] Classes =
    [
        ("Tavrin", "HoldFast"),
        ("Oskel", "HardRounds"),
        ("Benvar", "SoftSoles"),
        ("Ludrik", "DeadAir"),
        ("Pemmer", "FieldKitchen"),
        ("Sarrow", "RallyFlag"),
        ("Ithel", "DoorWarden"),
        ("Quenby", "ListeningPost"),
    ];

    /// <summary>Small things in front, tall ones behind.</summary>
    [GalleryEntry]
    public static void Gadgets(Stage stage)
    {
        var table = new SceneObject("Table");
        foreach (var (index, name) in Content.Abilities.Gadgets.Names.Index())
        {
            // Five to a row: index 7 gives row 1, column 2, so x = 0.45 * 2 - 0.9 = 0 and z =
            // 0.55. Columns 0 to 4 run from -0.9 to 0.9, centred on the table.
            var (row, column) = Math.DivRem(index, 5);
            var gadget = table.AddChild(Content.Abilities.Gadgets.Build(name));
            gadget.Transform.LocalPosition = new(0.45f * column - 0.9f, 0, 0.55f * row);
            // Goes by place in Names, not by size, so another order of names enlarges other
            // gadgets.
            gadget.Transform.LocalScale = new(row == 0 && column < 3 ? 2.2f : 1);
        }

        stage.ShowInStudio(table, yaw: 0, pitch: 24);
    }

    /// <summary>Each throwable in the hand, just before it is let go.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> Held() =>
        AbilityObjects
            .All.Keys.Except(Classes.Select(each => each.Ability))
            .Select(name => new Entry(
                $"Held{name}",
                async stage => await Hold(await Enter(stage, "Tavrin", name), throwable: true)
            )
            {
                At = 0.9,
            });

    /// <summary>
    /// The heister has to fit the ability, so both come from one row of Classes. The throwable is
    /// the same for all of them, since Hold leaves its input off here.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> ClassAbilities() =>
        Classes.Select(each => new Entry(
            $"Class{each.Ability}",
            async stage => await Hold(await Enter(stage, each.Heister, "FlashTin"), throwable: false)
        )
        {
            At = 0.9,
        });

    /// <summary>Over the counter, behind which somebody thinks himself safe.</summary>
    [GalleryEntry(At = 1.4)]
    public static async Task ThrowOverCover(Stage stage)
    {
        var own = await Enter(stage, "Tavrin", "ShrapnelTin");
        // Pitch comes first, then yaw, and a negative pitch looks up. This has to follow Enter,
        // which ends by setting pitch 26 and yaw 0.
        own._characterStance._kcc.SetLookRotation(-4, 47);
        await Hold(own, throwable: true);
    }

    /// <summary>
    /// Blow returns as soon as the blast is spawned, so At is the age of the blast in the picture.
    /// </summary>
    [GalleryEntry(At = 0.14)]
    public static async Task BlastFire(Stage stage) => await Blow(stage, Blasts.ShrapnelBlast);

    [GalleryEntry(At = 0.1)]
    public static async Task BlastFlash(Stage stage) => await Blow(stage, Blasts.FlashBurst);

    /// <summary>All that gives or marks, as its own team sees it.</summary>
    [GalleryEntry(At = 2.5)]
    public static async Task DevicesSetUp(Stage stage)
    {
        var own = await Enter(stage, "Tavrin", "ShrapnelTin");
        string[] devices =
        [
            "AmmoSatchel",
            "MedicSatchel",
            "PlateSatchel",
            "FieldKitchen",
            "RallyFlag",
            "ListeningPost",
        ];
        foreach (var (index, name) in devices.Index())
        {
            // Three to a row: x runs -0.75, 0.45, 1.65, and the integer division puts the last
            // three at z 4.1 instead of 2.6, both from Start.
            SetUp(own, name, Start + new Vector3(1.2f * (index % 3) - 0.75f, 0, 2.6f + 1.5f * (index / 3)));
        }
    }

    /// <summary>
    /// The opponent is the Benvar whom Enter puts on team 4, 4.5 ahead of Start. The sentry takes
    /// its owner's team and stands between them, 2 ahead.
    /// </summary>
    [GalleryEntry(At = 4.2)]
    public static async Task SentryFighting(Stage stage)
    {
        var own = await Enter(stage, "Ithel", "ShrapnelTin");
        SetUp(own, "DoorWarden", Start + new Vector3(0.5f, 0, 2));
    }

    [GalleryEntry(At = 1.8)]
    public static async Task SentryShotDown(Stage stage)
    {
        var own = await Enter(stage, "Ithel", "ShrapnelTin");
        SetUp(own, "DoorWarden", Start + new Vector3(0.5f, 0, 2));
        await Frame.Delay(TimeSpan.FromSeconds(2));
        // One sentry is spawned here, so index 0 is that one; an empty list would throw.
        own.Runner.GetAllBehaviours(new List<SentryGun>())[0].SceneObject.Require<AbilityDeployable>().Demolish();
    }

    /// <summary>
    /// Team and level are set in beforeSpawned, so the device already has both when it enters the
    /// session.
    /// </summary>
    private static void SetUp(CharacterRenderRoot own, string name, Vector3 place) =>
        own.Runner.Spawn(
            Loaded(own, Deployed.All[name]),
            place,
            beforeSpawned: device =>
            {
                device.SceneObject.Require<TeamOwner>().Team = own._teamOwner.Team;
                AbilityCaster.ApplyLevel(device.SceneObject, 0);
            }
        );

    /// <summary>
    /// Finds the runner's template by the Guid of a baked entry. A template that isn't there raises
    /// an exception with the entry's name, so Spawn isn't given a null.
    /// </summary>
    private static NetworkObject Loaded(CharacterRenderRoot own, Content.Baking.Entry<NetworkObject> entry) =>
        own.Runner.Templates.TryGetTemplate(NetworkTemplateId.Of(Guid.Parse(entry.Guid)), out var template)
            ? template
            : throw new InvalidOperationException($"{entry.Name} is not loaded yet.");

    private static async Task Blow(Stage stage, Content.Baking.Entry<NetworkObject> blast)
    {
        var own = await Enter(stage, "Tavrin", "ShrapnelTin");
        own._characterStance._kcc.SetLookRotation(8, 0);
        await Frame.Delay(TimeSpan.FromSeconds(0.2));
        own.Runner.Spawn(
            Loaded(own, blast),
            Start + new Vector3(1, 0.1f, 5.5f),
            beforeSpawned: made => AbilityCaster.ApplyLevel(made.SceneObject, 0)
        );
    }

    private static async Task<CharacterRenderRoot> Enter(Stage stage, string heister, string throwable)
    {
        stage.Add(Bank.Level.Value.Clone());
        var room = await FittingRoom.OpenAsync(MatchModeCategory.DeathMatch, hasAbilities: true);
        var own = room.Enter(heister, "Drover", Start, isOwn: true, throwable: throwable);
        room.Enter("Benvar", "Tinker", Start + new Vector3(-1.6f, 0, 4.5f), 160, team: 4);
        await Frame.Until(() => own.CurrentFirearmRenderer is not null);
        await Frame.Delay(TimeSpan.FromSeconds(0.5));
        // Looks down by 26 degrees. Callers that want another view set it after Enter, or this
        // line would undo it.
        own._characterStance._kcc.SetLookRotation(26, 0);
        return own;
    }

    private static Task Hold(CharacterRenderRoot own, bool throwable)
    {
        // One input is switched on and the other off, and nothing here resets them, so the ability
        // stays held until the picture is taken.
        var puppet = own.SceneObject.Require<Puppet>();
        (puppet.Input.DesiresCastThrowableAbility, puppet.Input.DesiresCastClassAbility) = (throwable, !throwable);
        return Task.CompletedTask;
    }
}
