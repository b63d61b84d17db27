using RadazUvodarIderezi.Scripts.Heist;

namespace Crews;

/// <summary>The Norvane Trust.</summary>
internal static class TrustJob
{
    private const float Floor = 0.45f;
    private const float UpperFloor = 4.2f;
    private const float Street = 0.15f;
    private const string Files = "OBJECTIVE_BRING_FILES";
    private static readonly Vector3 Van = new(-20.4f, Street, 33.6f);
    private static readonly Vector3 DayReader = new(-2.06f, 1.85f, 26.98f);
    private static readonly Vector3 ManagersReader = new(1.62f, 1.95f, 22.46f);

    /// <summary>He strolls in, leaves by the manager's window with his card, blinds the cameras, and goes round through the counting room.</summary>
    public static void Unseen(Burglar thief)
    {
        thief.GoTo(0, -3, Street);
        thief.GoTo(0, 2, Floor);

        // In the corner where the manager doesn't look, or in the other, where a client of his stands in the same line of fire.
        var manager = thief.Person("at the manager's desk", near: new(13.3f, Floor, 6.2f));
        var hasClient = thief.Player.All<HeistAlertnessIndicator>().Count(one => IsInStudy(one.Transform.Position)) > 1;
        thief.GoTo(10.2f, hasClient ? 1.4f : 6.2f, Floor);
        thief.PutOnMask(before: manager);
        if (hasClient)
        {
            thief.Threaten(manager);
        }

        thief.TieUpAll(IsInStudy);
        thief.TakeCard("manager's card");
        if (Necklace(thief) is { } near && IsInStudy(near.Transform.Position))
        {
            TakeNecklace(thief, near);
        }

        thief.Climb("manager's window");

        // The tellers walk about, and look down the corridor once the vault is open.
        thief.Showplace = IsInCorridor;

        // They lie in view of the whole hall.
        thief.Avoid("bars", "west side", "east side", "clerks door", "stair door");
        if (thief.Asked == Files)
        {
            FetchFiles(thief);
        }
        else if (Necklace(thief) is { } upstairs)
        {
            ClimbToTheRoof(thief);
            TakeNecklace(thief, upstairs);
            thief.Climb("fire ladder back");
        }

        var dayCard = AsksForDayCard(thief) ? thief.Player.All<ObjectiveItem>().Find(IsDayCard) : null;
        var isEast = dayCard?.Transform.Position.X > 0;
        if (isEast)
        {
            thief.Territory = static place => place is { Y: < 3, X: > 9.4f, Z: > 14 };
            thief.GoTo(15.6f, 18.2f, Floor);
            thief.Sweep();
            thief.TieUpAll(static place => place is { X: > 9.4f, Y: < 3, Z: > 13 and < 16.8f });
            thief.Take(dayCard!);

            // Round the house, for whoever crosses the corridor is seen from the hall.
            thief.GoTo(19.4f, 8, Street);
            thief.GoTo(0, -2, Street);
        }

        thief.Territory = static place =>
            place is { Y: < 3, X: < -9.4f } or { Y: < 3, Z: > 17.2f } && !IsInCorridor(place);
        thief.GoTo(-12.6f, 15.3f, Floor);

        // The cameras go blind with him.
        thief.TieUp(thief.Person("before the screens", near: new(-15, Floor, 13.4f)));
        if (dayCard is not null && !isEast)
        {
            thief.Take(dayCard);
        }

        if (dayCard is not null)
        {
            thief.Work(DayReader, () => !thief.Has(ObjectiveItemType.Keycard), 2, "use the day card");
        }

        thief.LetPass(new(0, Floor, 19.4f), within: 5);
        thief.GoTo(1.6f, 21.85f, Floor);
        thief.Use(ManagersReader, () => thief.IsOpen("vault door"), 2, "use the manager's card");
        EmptyTheVault(thief);
    }

    /// <summary>Through the front door, and a drill on the vault.</summary>
    public static void Loud(Burglar thief)
    {
        thief.GoTo(0, -8, 0);
        thief.PutOnMask();
        thief.Wait(1);
        if (thief.Asked == "OBJECTIVE_TAKE_NECKLACE")
        {
            var necklace = Necklace(thief)!;
            if (necklace.Transform.Position.Y > 3)
            {
                ClimbToTheRoof(thief);
            }

            thief.Pocket(necklace);
        }
        else if (thief.Asked == Files)
        {
            FetchFiles(thief);
        }

        thief.GoTo(0, 19.6f, Floor);
        thief.DrillOpen("vault door");
        thief.Until(() => thief.IsOpen("vault door"), seconds: 8);
        EmptyTheVault(thief);
    }

    /// <summary>On easy nights there is one reader, and the card lies about for nothing.</summary>
    private static bool AsksForDayCard(Burglar thief) =>
        thief
            .Player.All<Interactable>()
            .Exists(static reader =>
                reader.SceneObject.Get<ObjectiveItemConsumer>()
                    is { _requiredObjectiveItemType: ObjectiveItemType.Keycard }
            );

    private static bool IsInCorridor(Vector3 place) =>
        place is { X: > -2.7f and < 2.7f, Y: < 3, Z: > 16.9f and < 21.2f };

    private static bool IsInStudy(Vector3 place) => place is { X: > 9.4f, Z: > 0 and < 7.8f, Y: < 3 };

    private static bool IsDayCard(ObjectiveItem item) => item._objectiveItemType == ObjectiveItemType.Keycard;

    private static BonusLootItem? Necklace(Burglar thief) =>
        thief.Player.All<BonusLootItem>().Find(static item => item.Name.StartsWith("Necklace"));

    private static void TakeNecklace(Burglar thief, BonusLootItem necklace)
    {
        thief.TieUpAll(place => Vector3.Distance(place, necklace.Transform.Position) < 5);
        var bell = thief.Player.All<Interactable>().Single(static thing => thing.Name.StartsWith("Bell("));

        // From the front the necklace itself is in the way.
        var behind = bell.Transform.Position + new Vector3(0, 0, 1.1f);
        thief.GoTo(behind.X, behind.Z, necklace.Transform.Position.Y > 3 ? UpperFloor : Floor);
        thief.Work(bell.Transform.Position, () => bell.SuccessfulInteractionCount > 0, 5, "cut the bell's wire");
        thief.Pocket(necklace);
    }

    private static void ClimbToTheRoof(Burglar thief)
    {
        thief.GoTo(-1, 39.2f, Street);
        thief.Climb("fire ladder");
    }

    /// <summary>If they are upstairs, by the ladder behind the house.</summary>
    private static void FetchFiles(Burglar thief)
    {
        var isUpstairs = thief
            .Player.All<LootItem>()
            .Exists(static loot => loot.Name.StartsWith("FileBox") && loot.Transform.Position.Y > 3);
        if (isUpstairs)
        {
            ClimbToTheRoof(thief);
        }

        thief.FillBag("FileBox");
        if (isUpstairs)
        {
            thief.Climb("fire ladder back");
        }

        thief.Deliver(Van);
    }

    private static void EmptyTheVault(Burglar thief)
    {
        thief.Until(() => thief.Door("vault door").IsWideOpen, seconds: 8);
        thief.Hack("cage lock");
        while (thief.Asked is "OBJECTIVE_OPEN_CAGE" or "OBJECTIVE_FILL_VAN")
        {
            // The lock of the cage takes its time. Unseen he watches over those whom he has tied up, and else there is enough to carry.
            if (!thief.FillBag("jewels") || thief.IsUnseen)
            {
                thief.KeepWatchUntil(() => thief.Door("cage door").IsWideOpen, seconds: 100);
                thief.FillBag("gold");
            }

            thief.FillBag("counted");
            if (!thief.IsOpen("bay shutter"))
            {
                thief.Work(new(-17.18f, 1.75f, 30.6f), () => thief.IsOpen("bay shutter"), 15, "raise the shutter");
            }

            thief.Deliver(Van);
        }

        thief.Leave(new(-19.54f, 1.84f, 29));
    }
}
