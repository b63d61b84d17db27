using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace Crews;

/// <summary>One Charge, and the Stamp Works, where some of the gold waits upstairs for its stamp.</summary>
internal static class QuarryJob
{
    private const float Deep = -7;
    private const string Stamping = "OBJECTIVE_STAMP_GOLD";

    private static readonly Vector3 Lorry = new(39.8f, 0, -4.3f);

    /// <summary>Down the old drain, or the ore lift if that is flooded, and up again in the lift to the lorry that waits on the haul road.</summary>
    public static void Unseen(Burglar thief)
    {
        thief.GoTo(-4, -6, 0);
        thief.PutOnMask();
        thief.Territory = static place => place is { X: < 60, Y: > -2 };
        thief.Sweep();
        if (thief.Asked == Stamping)
        {
            StartPress(thief);
            thief.KeepWatchUntil(() => thief.Asked != Stamping, seconds: 45);
            BringStampedGold(thief);
        }

        if (
            thief.Player.Application.Scenes.FindAll<NetworkObject>().Any(static thing => thing.Name.StartsWith("Flood"))
        )
        {
            TieUpTheDriver(thief);
            thief.Climb("ore lift");
            thief.ShootOpen("lift bars");
        }
        else
        {
            thief.GoTo(6, 4.4f, 0.2f);
            thief.Climb("sump ladder");
            thief.GoTo(38, 42, Deep);
        }

        // Whoever walks about down there would find the other while he is away with a load.
        thief.Territory = static place => place.X < 60;
        thief.Sweep();
        while (thief.Asked is "OBJECTIVE_ENTER_NAVE" or "OBJECTIVE_FILL_LORRY")
        {
            thief.FillBag("gold", "samples");
            thief.Climb("ore lift back");
            TieUpTheDriver(thief);
            thief.Deliver(new(63, 0, 44));
            if (thief.Asked == "OBJECTIVE_FILL_LORRY")
            {
                thief.Climb("ore lift");
            }
        }

        thief.Leave(new(64.26f, 2, 41.8f));
    }

    /// <summary>Both pumps, then the charge on the north wall, and the gold leaves by the basket.</summary>
    public static void Loud(Burglar thief)
    {
        thief.GoTo(28, -12, 0);
        thief.PutOnMask();
        if (thief.Asked == Stamping)
        {
            StartPress(thief);

            // It is close by, and the police are not there yet.
            thief.Hack("west pump");
        }

        var isBelow = thief.Player.All<ObjectiveItem>().Find(IsCharge)!.Transform.Position.Y < -2;
        if (!isBelow)
        {
            thief.TakeCard("Charge");
        }

        thief.Hack("east pump");
        thief.Hack("west pump");
        thief.Until(() => thief.Asked != Stamping, seconds: 45);
        BringStampedGold(thief);
        thief.Until(() => thief.Door("plug").IsWideOpen, seconds: 70);
        if (isBelow)
        {
            thief.TakeCard("Charge");
        }

        thief.Work(new(26, -5.7f, 53.9f), () => thief.IsUsed("blind wall north charge"), 1.5f, "set the charge");
        thief.GoTo(26, 47, Deep);
        thief.Until(() => thief.Door("blind wall north").IsWideOpen, seconds: 8);
        while (thief.Asked is "OBJECTIVE_ENTER_NAVE" or "OBJECTIVE_FILL_LORRY")
        {
            thief.FillBag("gold", "samples");
            thief.Deliver(new(34, Deep, 62.4f));
        }

        thief.Leave(new(35.4f, -5.8f, 60.6f));
    }

    private static void StartPress(Burglar thief)
    {
        var press = thief.Player.All<HackableComputer>().Single(each => each.Name.StartsWith("StampingPress"));
        if (thief.IsUnseen)
        {
            thief.TieUpAll(place => Vector3.Distance(place, press.Transform.Position) < 7);
        }

        thief.Work(
            press.Transform.TransformPoint(new(-0.3f, 1.3f, -0.4f)),
            () => press.TotalHackTimeAfterModifiers > 0,
            2,
            "start the press"
        );
    }

    private static void BringStampedGold(Burglar thief)
    {
        while (thief.Sees("StampedGold"))
        {
            thief.FillBag("StampedGold");
            thief.Deliver(Lorry);
        }
    }

    /// <summary>Unless he is on strike.</summary>
    private static void TieUpTheDriver(Burglar thief)
    {
        var lockers = new Vector3(39.6f, 0.2f, 11.8f);
        var driver = thief.Person("among the lockers", near: lockers);
        if (Vector3.Distance(driver.Transform.Position, lockers) < 6)
        {
            thief.TieUp(driver);
        }
    }

    private static bool IsCharge(ObjectiveItem item) => item.Name.StartsWith("Charge");
}
