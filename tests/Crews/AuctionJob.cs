using RadazUvodarIderezi.Scripts.Heist;

namespace Crews;

/// <summary>The Verrin Sale.</summary>
internal static class AuctionJob
{
    private static readonly Vector3 BehindTheRostrum = new(20.6f, 0.3f, 21.4f);
    private static readonly Vector3 BeforeTheSwitchRoom = new(8, -3.6f, 18.2f);
    private static readonly Vector3 BeforeTheKeptLots = new(14.4f, -3.6f, 12);
    private static readonly Vector3 CoalChute = new(-1.4f, 0, 11.6f);
    private static readonly Vector3 BeforeTheCorner = new(-4, 0, 5.1f);
    private static readonly Vector3 UnderTheStair = new(8.4f, 0.3f, 22);
    private static readonly Vector3 Catalogue = new(18, 0.3f, 23.7f);
    private static readonly Vector3 Salon = new(4, 0.3f, 15);
    private static readonly Vector3 Gallery = new(4, 4.8f, 15.5f);
    private static readonly Vector3 WestCorner = new(-10.5f, 0, -10.5f);
    private static readonly Vector3 EastCorner = new(20, 0, -10.5f);
    private const float Room = 6;
    private static readonly Vector3 Boat = new(14.4f, -3.4f, 31);
    private static readonly Vector3 Skipper = new(16.4f, -2.1f, 33.1f);

    /// <summary>He looks at the card, slides down the coal chute, and puts out the light. What he takes goes down the same chute.</summary>
    public static void Unseen(Burglar thief)
    {
        SwitchOff(thief);
        thief.TakeCard("auctioneer's card");
        var tiara = WhereTheTiaraIs(thief);
        if (tiara.Y > 3)
        {
            thief.FillBag("Tiara");
        }

        thief.GoTo(BeforeTheKeptLots);
        thief.FillBag(tiara.Y < 0 ? ["Tiara", "kept lot"] : ["kept lot"]);
        thief.Deliver(Boat);
        if (thief.Sees("Cash"))
        {
            // The buyer's money, wherever it is tonight.
            thief.FillBag("Cash");
            thief.Deliver(Boat);
        }

        if (thief.Sees("Tiara"))
        {
            // Through the door behind the podium, in the dark, and away before they trust their eyes.
            GoRound(thief);
            ClimbIn(thief);
            thief.GoTo(UnderTheStair);
            thief.LetPass(Catalogue, within: 9);
            thief.GoTo(BehindTheRostrum);
            thief.FillBag("Tiara");
            thief.GoTo(UnderTheStair);
            TakeSculptures(thief);
            SendDown(thief);
        }

        FillTheBoat(thief);
    }

    private static void FillTheBoat(Burglar thief)
    {
        while (IsAskedForMore(thief))
        {
            GoRound(thief);
            if (
                thief.Sees("portrait")
                && (!thief.Sees("sculpture") || thief.IsFree(Gallery, Room) || !thief.IsFree(Salon, Room))
            )
            {
                ClimbIn(thief);
                thief.FillBag("portrait");
                thief.Climb("awning back");
            }
            else
            {
                thief.GoTo(BeforeTheCorner);
                TakeSculptures(thief);
            }

            SendDown(thief);
        }

        thief.Leave(Skipper);
    }

    /// <summary>As above, and since there is no tiara, he begins with the lots that are kept below.</summary>
    public static void UnseenWithoutTiara(Burglar thief)
    {
        SwitchOff(thief, hasGuests: false);
        thief.TakeCard("auctioneer's card");
        thief.GoTo(BeforeTheKeptLots);
        thief.FillBag("kept lot");
        thief.Deliver(Boat);
        FillTheBoat(thief);
    }

    /// <summary>The cages over the jewels rise for the drill.</summary>
    public static void LoudWithoutTiara(Burglar thief)
    {
        LookAtTheCard(thief);
        thief.PutOnMask();
        if (thief.Player.Application.Scenes.FindAll<DrillPlacer>().Count > 0)
        {
            thief.DrillOpen("podium");
            thief.Wait(4);
        }

        while (IsAskedForMore(thief))
        {
            thief.FillBag("Jewellery", "lot", "sculpture", "portrait");
            thief.Deliver(Boat);
        }

        thief.Leave(Skipper);
    }

    /// <summary>The case on the podium is drilled open, and everybody leaves by the cellar.</summary>
    public static void Loud(Burglar thief)
    {
        LookAtTheCard(thief);
        thief.PutOnMask();
        thief.DrillOpen("podium");

        // The cages have to rise.
        thief.Wait(4);
        if (WhereTheTiaraIs(thief).Y < 0)
        {
            thief.TakeCard("auctioneer's card");
        }

        while (IsAskedForMore(thief))
        {
            thief.FillBag("Tiara", "Cash", "lot", "sculpture", "portrait");
            thief.Deliver(Boat);
        }

        thief.Leave(Skipper);
    }

    private static void SwitchOff(Burglar thief, bool hasGuests = true)
    {
        if (hasGuests)
        {
            LookAtTheCard(thief);
        }

        thief.GoTo(CoalChute);
        thief.PutOnMask();
        thief.Climb("coal chute");
        thief.Work(new(7.4f, -2.2f, 15.7f), () => thief.IsUsed("main switch"), 1, "pull the main switch");
        thief.IsDark = true;
        thief.LetPass(BeforeTheSwitchRoom);
    }

    private static bool IsAskedForMore(Burglar thief) => thief.Asked is not "OBJECTIVE_CAST_OFF";

    /// <summary>A friend may have it in his bag already.</summary>
    private static Vector3 WhereTheTiaraIs(Burglar thief) =>
        thief.Player.All<LootItem>().Find(static loot => loot.Name.StartsWith("Tiara"))?.Transform.Position ?? default;

    private static void LookAtTheCard(Burglar thief)
    {
        thief.GoTo(5.1f, -2, 0);
        thief.GoTo(5.1f, 2, 0.3f);
        thief.GoTo(15, 8.4f, 0.3f);
    }

    /// <summary>By the streets, in a wide bow round the doorman.</summary>
    private static void GoRound(Burglar thief)
    {
        thief.GoTo(EastCorner);
        thief.GoTo(WestCorner);
    }

    private static void TakeSculptures(Burglar thief)
    {
        thief.LetPass(Salon, Room);
        thief.FillBag("sculpture");
        thief.GoTo(BeforeTheCorner);
    }

    private static void SendDown(Burglar thief)
    {
        thief.Climb("coal chute");
        thief.LetPass(BeforeTheSwitchRoom);
        thief.Deliver(Boat);
    }

    private static void ClimbIn(Burglar thief)
    {
        thief.GoTo(-6.5f, 17.8f, 0);
        thief.LetPass(Gallery, Room);
        thief.Climb("awning");
    }
}
