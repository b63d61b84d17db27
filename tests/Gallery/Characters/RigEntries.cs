/*
 * Shows characters with their firearms, mostly in the bank's lobby and through the eyes of the
 * viewer's own character, and at the end two flat pages of icons and item pictures. Most of the
 * lobby entries call Open for level, room and viewer, then enter others through the room. Ready
 * waits until every character given to it has its firearm drawn; poses, deaths and the end of the
 * task come after that. Entries that make many pictures share Hold, which adds an officer to look
 * at.
 */
using BackendData;
using Content.Characters;
using Content.Firearms;
using Content.Levels;
using Content.Stats;
using Engine.Async;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Match;
using Support;

namespace Gallery.Characters;

/// <summary>Characters as a match shows them, in the bank's lobby, through the eyes of one of them.</summary>
internal static class RigEntries
{
    private static readonly Vector3 Start = new(0, Bank.Floor, 5);

    /// <summary>
    /// Two pictures for each firearm, from the hip and aimed. The heisters take turns: the fifth
    /// firearm has index 4, and 4 % 4 = 0 brings back the first of the crew.
    /// </summary>
    [GalleryEntry]
    public static IEnumerable<Entry> RigsInFirstPerson() =>
        from each in Arsenal.All.Index()
        from aims in new[] { false, true }
        select new Entry(
            $"Rig{each.Item.Name}{(aims ? "Aimed" : "")}",
            stage => Hold(stage, Crew.All[each.Index % 4].Name, each.Item.Name, aims)
        )
        {
            At = 1.5,
        };

    /// <summary>What is seen through each sight on each firearm that takes it.</summary>
    [GalleryEntry]
    public static IEnumerable<Entry> RigsThroughSights() =>
        from firearm in Gear.All.OfType<FirearmInventoryConfig>()
        from sight in Attachments.KitOf(firearm)
        where sight.Category == AttachmentCategory.Sight
        select new Entry(
            $"Rig{firearm.Id.Value}Through{sight.Id.Value!.Replace("Stats", "")}",
            stage => Hold(stage, "Tavrin", firearm.Id.Value!, aims: true, sight.Id.Value)
        )
        {
            // Time for the sights to come up to the eye, as aiming begins within Hold.
            At = 1.5,
        };

    /// <summary>
    /// Shows the same attachment twice: on the viewer's own firearm, and from the side on a second
    /// character turned by 90 degrees.
    /// </summary>
    [GalleryEntry(At = 1.5)]
    public static async Task RigSilenced(Stage stage)
    {
        stage.Add(Bank.Level.Value.Clone());
        var room = await FittingRoom.OpenAsync();
        await Ready(
            room.Enter("Benvar", "Drover", Start, isOwn: true, attachment: "HushTubeStats"),
            room.Enter("Ithel", "Drover", Start + new Vector3(-1.4f, 0, 2.5f), 90, attachment: "HushTubeStats")
        );
    }

    /// <summary>Ours stand on the left, theirs on the right.</summary>
    [GalleryEntry(At = 1.5)]
    public static async Task RigLineup(Stage stage)
    {
        // The mode is named because Open would otherwise choose a heist. The two characters marked
        // team 4 below are the opponents.
        var (room, _) = await Open(stage, "Tavrin", "Porter", MatchModeCategory.TeamDeathMatch);
        await Ready(
            room.Enter("Tavrin", "Drover", Start + new Vector3(-2.2f, 0, 3), 150),
            room.Enter("Benvar", "Tinker", Start + new Vector3(-1.1f, 0, 3.4f), 160),
            room.Enter("Pemmer", "Porter", Start + new Vector3(0, 0, 3), 180, team: 4),
            room.Enter("Ithel", "Stoker", Start + new Vector3(1.2f, 0, 3.6f), 240, team: 4),
            room.Enter("RiotOfficer", "Drover", Start + new Vector3(2.4f, 0, 3.4f), 200)
        );
    }

    /// <summary>Each kind is to be known by how it stands.</summary>
    [GalleryEntry(At = 1.5)]
    public static async Task RigOfficers(Stage stage)
    {
        var (room, _) = await Open(stage, "Tavrin", "Porter");
        (string Who, string Firearm)[] officers =
        [
            ("PatrolOfficer", "Porter"),
            ("PatrolOfficer", "Tinker"),
            ("RiotOfficer", "Drover"),
            ("RiotOfficer", "Stoker"),
            ("PlateOfficer", "Drayman"),
            ("RoofMarksman", "Lamplighter"),
        ];
        await Ready([
            .. officers.Select((one, i) => room.Enter(one.Who, one.Firearm, Start + new Vector3(i - 2.5f, 0, 4), 215)),
        ]);
    }

    /// <summary>Up, level, down and crouching, from the side; the first carries loot.</summary>
    [GalleryEntry(At = 1)]
    public static async Task RigAiming(Stage stage)
    {
        var (room, _) = await Open(stage, "Tavrin", "Porter");
        // The query ends in ToArray so that the characters are entered once; the array is then
        // used for waiting and for posing.
        var row = Arsenal
            .All.Take(4)
            .Select(
                (design, index) =>
                    room.Enter(
                        Crew.All[index].Name,
                        design.Name,
                        Start + new Vector3(1.25f * index - 3.6f, 0, 4.2f),
                        90
                    )
            )
            .ToArray();
        await Ready(row);
        row[0].EnableLootBag(true);
        row[3].SceneObject.Require<Puppet>().Input.DesiresCrouching = true;
        // A negative pitch looks up: the first looks up by 45 degrees, the third down by 45, and
        // the crouching one slightly up. Yaw stays at the 90 they entered with, so that they are
        // seen from the side.
        foreach (var (character, pitch) in row.Zip([-45f, 0, 45, -20]))
        {
            character._characterStance._kcc.SetLookRotation(pitch, 90);
        }
    }

    [GalleryEntry(At = 4)]
    public static async Task RigRagdolls(Stage stage)
    {
        var (room, _) = await Open(stage, "Tavrin", "Porter");
        CharacterRenderRoot[] victims =
        [
            room.Enter("Benvar", "Tinker", Start + new Vector3(-3, 0, 3.2f), 160, team: 4),
            room.Enter("PatrolOfficer", "Porter", Start + new Vector3(-1.5f, 0, 3.4f), 90),
            room.Enter("RiotOfficer", "Drover", Start + new Vector3(-0.3f, 0, 3), 200),
            room.Enter("PatrolOfficer", "Tinker", Start + new Vector3(2.8f, 0, 3.4f), 10),
        ];
        await Ready(victims);
        victims[1].SceneObject.Require<Puppet>().Input.DesiresCrouching = true;
        // Gives the second victim time to get down, so that one body falls from a crouch.
        await Frame.Delay(TimeSpan.FromSeconds(1));
        Array.ForEach(victims, victim => FittingRoom.Kill(victim, Start));
    }

    [GalleryEntry(At = 1.5)]
    public static async Task RigOwnDeath(Stage stage)
    {
        var (room, own) = await Open(stage, "Tavrin", "Drover");
        await Ready(room.Enter("RiotOfficer", "Drover", Start + new Vector3(0.2f, 0, 3), 180));
        // The officer is entered and ready first, so that he is in view when the viewer's own
        // character dies.
        FittingRoom.Kill(own, default);
    }

    [GalleryEntry]
    public static void FirearmIcons(Stage stage)
    {
        var page = stage.Add(new SceneObject("Icons", new RectTransform()));
        page.Add<Canvas>();
        // Three to a row, at x -560, 0 and 560. With six firearms the rows lie at y -130 and 130,
        // centred on the page. Steps of 560 by 260 leave gaps of 80 and 68 between icons of 480 by
        // 192.
        foreach (var (index, looks) in FirearmLooks.All.Values.Index())
        {
            var rect = new RectTransform
            {
                SizeDelta = new(480, 192),
                AnchoredPosition = new(index % 3 * 560 - 560, index / 3 * 260 - 130),
            };
            page.AddChild(looks.Name, rect).Add(new Image { Sprite = looks.Value.IconSprite });
        }
    }

    /// <summary>As tiles show them.</summary>
    [GalleryEntry]
    public static void ItemPictures(Stage stage)
    {
        var page = stage.Add(new SceneObject("Pictures", new RectTransform()));
        page.Add<Canvas>();
        // Gear first, then attachments. Each id is also the key into ItemPhotos, so a new item
        // needs a photo under the same id.
        string[] shown =
        [
            .. Gear.All.Select(item => item.Id.Value!),
            .. Attachments.All.Select(item => item.Id.Value!),
        ];
        foreach (var (index, id) in shown.Index())
        {
            var rect = new RectTransform
            {
                SizeDelta = new(170, 104),
                AnchoredPosition = new(index % 10 * 184 - 828, 440 - index / 10 * 116),
            };
            page.AddChild(id, rect)
                .Add(new Image { Sprite = ItemPhotos.All[id].Value.IconSprite, PreserveAspect = true });
        }
    }

    /// <summary>
    /// Shows one firearm in first person, with an officer 6 ahead, turned to face the viewer. A
    /// null attachment means that none is asked for.
    /// </summary>
    private static async Task Hold(Stage stage, string heister, string firearm, bool aims, string? attachment = null)
    {
        var (room, own) = await Open(stage, heister, firearm, attachment: attachment);
        own.SceneObject.Require<Puppet>().Input.DesiresAimDownSights = aims;
        await Ready(room.Enter("PatrolOfficer", "Porter", Start + new Vector3(0, 0, 6), 180));
    }

    /// <summary>
    /// Adds a clone of the bank, so that the level shared by the entries isn't changed. By the time
    /// it returns, the viewer's character holds its firearm and can be posed.
    /// </summary>
    private static async Task<(FittingRoom, CharacterRenderRoot)> Open(
        Stage stage,
        string heister,
        string firearm,
        MatchModeCategory category = MatchModeCategory.Heist,
        string? attachment = null
    )
    {
        stage.Add(Bank.Level.Value.Clone());
        var room = await FittingRoom.OpenAsync(category);
        var own = room.Enter(heister, firearm, Start, isOwn: true, attachment: attachment);
        await Ready(own);
        return (room, own);
    }

    /// <summary>
    /// Checks again until all have a firearm renderer, which isn't there at once after Enter. With
    /// no characters it's true at the first check.
    /// </summary>
    private static Task Ready(params CharacterRenderRoot[] all) =>
        Frame.Until(() => Array.TrueForAll(all, one => one.CurrentFirearmRenderer is not null));
}
