using RadazUvodarIderezi.Scripts.Heist;

namespace Crews;

/// <summary>The Verrin Sale.</summary>
internal static class AuctionJob
{
    private static readonly Vector3 BehindTheRostrum = new(20.6f, 0.3f, 21.4f);
    private static readonly Vector3 BeforeTheSwitchRoom = new(8, -3.6f, 18.2f);
    private static readonly Vector3 BehindTheAwning = new(1.4f, 4.8f, 18.9f);
    private static readonly Vector3 WestCorner = new(-10.5f, 0, -10.5f);
    private static readonly Vector3 EastCorner = new(20, 0, -10.5f);
    private static readonly Vector3 Boat = new(14.4f, -3.4f, 31);
    private static readonly Vector3 Skipper = new(14.4f, -2.1f, 33.2f);

    /// <summary>He looks at the card, slides down the coal chute, and puts out the light.</summary>
    public static void Unseen(Burglar thief)
    {
        LookAtTheCard(thief);
        thief.GoTo(-1.4f, 11.6f, 0);
        thief.PutOnMask();
        thief.Climb("coal chute");
        thief.Work(new(7.4f, -2.2f, 15.7f), () => thief.IsUsed("main switch"), 1, "pull the main switch");
        thief.IsDark = true;
        thief.LetPass(BeforeTheSwitchRoom);
        var tiara = WhereTheTiaraIs(thief);
        if (tiara.Y < 0)
        {
            thief.TakeCard("auctioneer's card");
        }
        else if (tiara.Y < 3)
        {
            // Through the door behind the podium, in the dark, and away before they trust their eyes.
            ClimbIn(thief);
            thief.GoTo(BehindTheRostrum);
            thief.FillBag("Tiara");
            thief.GoTo(BehindTheRostrum);
            thief.Deliver(Boat);
        }

        Load(thief);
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

        Load(thief);
    }

    private static Vector3 WhereTheTiaraIs(Burglar thief) =>
        thief.Player.All<LootItem>().Find(static loot => loot.Name.StartsWith("Tiara"))!.Transform.Position;

    private static void LookAtTheCard(Burglar thief)
    {
        thief.GoTo(5.1f, -2, 0);
        thief.GoTo(5.1f, 2, 0.3f);
        thief.GoTo(15, 8.4f, 0.3f);
    }

    private static void ClimbIn(Burglar thief)
    {
        thief.GoTo(-6.5f, 17.8f, 0);
        thief.LetPass(BehindTheAwning);
        thief.Climb("awning");
    }

    private static void Load(Burglar thief)
    {
        while (thief.Asked is "OBJECTIVE_TAKE_TIARA" or "OBJECTIVE_BRING_TIARA" or "OBJECTIVE_FILL_BOAT")
        {
            if (!thief.IsUnseen)
            {
                thief.FillBag("Tiara", "lot", "sculpture");
            }
            else if (thief.Sees("Tiara"))
            {
                thief.FillBag("Tiara");
            }
            else
            {
                // By the streets, in a wide bow round the doorman.
                thief.GoTo(EastCorner);
                thief.GoTo(WestCorner);
                if (thief.Sees("portrait"))
                {
                    ClimbIn(thief);
                    thief.FillBag("portrait");
                    thief.Climb("awning back");
                }
                else
                {
                    thief.FillBag("sculpture");
                    thief.GoTo(-4, 5.1f, 0);
                }

                thief.GoTo(WestCorner);
                thief.GoTo(EastCorner);
            }

            thief.Deliver(Boat);
        }

        thief.Leave(Skipper);
    }
}
