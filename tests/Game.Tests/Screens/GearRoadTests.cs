/*
 * Arms a player's sets through the screens and checks what the models, the next start and the
 * match make of them. Tests that work the screens do so through Hands, a player with one device:
 * Mouse clicks on labels, while Walker, the base of Keyboard and Pad, leads the focus to a label
 * and presses there. Hands.Outfit holds the round through the slots once for all devices and
 * leaves the single inputs to the overrides. Whatever opens a screen is followed by Arrive, or the
 * next input could come too early. Summary puts a set into one line for comparison.
 */
using Backend.ClientModels;
using Engine.Device;
using Engine.Input;
using Engine.Reactive;
using Engine.Ui;
using Game.Tests.App;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Serialization;

namespace Game.Tests.Screens;

public sealed class GearRoadTests
{
    [Fact]
    public void A_new_player_arms_a_set_with_each_device_alone_and_what_he_chose_last_survives_his_quitting()
    {
        // Services and folder are declared outside both games, so they outlive the first one and
        // the second finds in them what it left behind.
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        var device = new TestGameOptions { Services = services, DataFolder = folder.Path };
        using (var game = new TestGame(device))
        {
            game.AwaitMainMenu();
            // The place in this array is also the number of the set: the mouse arms set 0, the
            // keyboard set 1 and the pad set 2.
            Hands[] all = [new Mouse(game), new Keyboard(game), new Pad(game)];
            all[0].Choose("Loadout");
            foreach (var (set, hands) in all.Index())
            {
                hands.Arrive("Four sets");
                // The screen starts on set 0, and one step per later device leads to sets 1 and 2.
                if (set > 0)
                {
                    hands.NextKind();
                }

                hands.Outfit(
                    // The first two have fitted their own already, and a sight goes with its firearm into every set.
                    isOther: set < 2,
                    sight: set == 1 ? "Brass bead" : "Lantern dot",
                    sidearm: set == 0 ? "Clerk" : "Porter"
                );
            }

            // The game is asked to close and ends by itself before it is disposed of, so that what
            // it does on quitting is part of the test.
            game.Application.Window.RequestClose();
            game.AwaitExit();
        }

        using var second = new TestGame(device);
        var menus = second.AwaitMainMenu();
        var presets = menus.Resolve<GlobalModel>().LoadoutPresetsModel;
        // The pad armed set 2 last, and that choice has come through the restart.
        presets.EquippedLoadoutModelIndex.Value.ShouldBe(2);
        // "+0" is the sight, in the first place for attachments. Nobody opened the fourth set, yet
        // its Stoker wears one too, since the keyboard fitted it to the Stoker of the second set.
        presets
            .LoadoutModels.Select(Summary)
            .ShouldBe([
                "Benvar: Tinker+0, Clerk, HarbourVest, FlashTin",
                "Pemmer: Stoker+0, Porter, Suit, AmmoSatchel",
                "Ithel: Drover+0, Porter, HarbourVest, ShrapnelTin",
                "Ithel: Stoker+0, Porter, HarbourVest, FlashTin",
            ]);

        // The match knows only what the services have stored, and the last choice counts as well.
        second.AwaitText("Ithel");
        presets.EquippedLoadoutModelIndex.Value = 0;
        second.Frames.Pass(0.1f);
        second.Screen.ShownTexts.ShouldContain("Benvar");
        menus
            .Resolve<MainMenusLauncher>()
            .LaunchMatch(second.Await(menus.Resolve<QuickMatch>().Alone("OrionDeathMatch", Difficulty.Easy)));
        second.AwaitState<IGlobalStateLauncher<MatchOutput>>();
        // Tinker is the firearm of set 0, while set 2 was equipped at the start. Seeing the sight
        // on a Tinker therefore shows that the match got the choice made just before the launch.
        second.Until(() => IsSeen(second, "LanternDot", on: "Tinker"));
    }

    /// <summary>Of two heisters of a trade the second, beside firearms that have only been looked at.</summary>
    [Fact]
    public void A_set_tells_of_its_own_firearm_and_leads_to_the_skills_of_its_own_heister()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var model = menus.Resolve<GlobalModel>();
        var presets = model.LoadoutPresetsModel;
        // Written straight into the model, without the heister screen, so that the set belongs to
        // Oskel before its screen opens.
        presets.EquippedLoadoutModel.Value.CharacterLoadout.CharacterId.Value = nameof(Heister.Oskel);
        var mouse = new Mouse(game);
        mouse.Choose("Loadout");
        mouse.Arrive("Four sets");
        var shown = game.Screen.ShownTexts;
        // The viewed instance is one value that several screens share. The screen of the sets must
        // not follow it, so its texts have to be the same after all firearms have passed through.
        foreach (var firearm in menus.Resolve<FirearmCatalogue>().AllInstances)
        {
            presets.ViewedInventoryInstance.Value = firearm;
        }

        game.Frames.Pass(0.1f);
        game.Screen.ShownTexts.ShouldBe(shown);

        mouse.Choose("Skills");
        mouse.Arrive("Start again");
        // The loop above left a firearm as the viewed instance; opening the skills has to replace
        // it with the heister of the set.
        presets.ViewedInventoryInstance.Value!.Config.Id.Value.ShouldBe(nameof(Heister.Oskel));
        // Raised in the model alone, which is enough for display: seven levels with nothing learnt
        // make seven points.
        model.LocalPlayerProfileModel.Value!.ProfileData.Level.Value = 7;
        game.AwaitText("Points left: 7");
    }

    [Fact]
    public void What_a_heister_learns_holds_in_every_set_of_his_unless_the_services_refuse_it()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var model = menus.Resolve<GlobalModel>();
        var presets = model.LoadoutPresetsModel;
        var profile = model.LocalPlayerProfileModel.Value!;
        var heister = presets.EquippedLoadoutModel.Value.CharacterLoadout.CharacterId.Value;
        // Two sets now share one heister, so that a skill learnt in the first can be looked for in
        // the second.
        presets.LoadoutModels[1].CharacterLoadout.CharacterId.Value = heister;
        var mouse = new Mouse(game);
        mouse.Choose("Loadout");
        mouse.Arrive("Four sets");
        mouse.Choose("Skills");
        mouse.Arrive("Start again");

        // The services know nothing of these levels yet.
        profile.ProfileData.Level.Value = 3;
        mouse.Arrive("Points left: 3");
        // The client has three points by its own reckoning and lets him try; the services refuse.
        // Afterwards the points and the flags of both sets must be back where they were.
        mouse.Choose("Learn: 1");
        game.Answer("This has changed meanwhile", "OK");
        game.Frames.TakeErrors();
        mouse.Arrive("Points left: 3");
        Learnt().ShouldBe([0ul, 0ul]);

        // Now the services get the experience as well. Inventory and progression track are both
        // fetched again before the second try, and one skill learnt then leaves two of three
        // points.
        game.Services.Grant(profile.Entity.Id!, ("XP", 2000));
        game.Await(menus.Resolve<PlayFabInventoryFacade>().RefreshInventory());
        game.Await(
            menus
                .Resolve<ProgressionTrackFacade>()
                .RefreshProgressionTrack(InventoryConfigConstants.PrimaryProgressionTrackId)
        );
        mouse.Choose("Learn: 1");
        mouse.Arrive("Points left: 2");
        // The value 1 is the lowest flag of the first block, set in both sets although he learnt
        // it in one.
        Learnt().ShouldBe([1ul, 1ul]);

        // All skills are gone only once he has said so.
        mouse.Choose("Start again");
        game.Answer("Forget all skills?", "Cancel");
        game.Frames.Pass(1);
        Learnt().ShouldBe([1ul, 1ul]);
        mouse.Choose("Start again");
        game.AwaitCalm("Forget all skills?");
        // The answer in the popup has the same label as the button that opened it, so the popup
        // must be there before this click, or the click would meet the button again.
        mouse.Choose("Start again");
        mouse.Arrive("Learn: 1");
        Learnt().ShouldBe([0ul, 0ul]);
        mouse.Choose("Learn: 1");
        mouse.Arrive("Give back");

        // Whoever has no mouse goes on from the card of what he has learnt, also where a later one is taken already.
        var cards = game.Application.Scenes.FindFirst<SkillTreePresenter>()!._skillButtons;
        Learn(8);
        Learn(4);

        // Picks a card, learns it and expects the focus on that same card. Card 4 is learnt after
        // card 8, so a search for the next free or the last taken card would end on the wrong one.
        void Learn(int skill)
        {
            cards[skill].Button.Button.Click();
            mouse.Choose("Learn: 1");
            game.Frames.Pass(0.5f);
            game.Screen.Ui.Focus.Selected.ShouldBe(cards[skill].Button.Button);
        }

        // Reads the flags of the first two sets anew at each call, so a result is not carried over
        // from before a click.
        IEnumerable<ulong> Learnt() =>
            presets.LoadoutModels.Take(2).Select(preset => preset.CharacterLoadout.Skills.GetFirstBlock());
    }

    [Fact]
    public void A_firearm_is_shown_with_its_own_fittings_before_and_right_after_it_is_taken()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var viewed = menus.Resolve<GlobalModel>().LoadoutPresetsModel.ViewedInventoryInstance;
        menus.Resolve<FirearmCatalogue>().TryGetInstance(new ShortId("Tinker"), out var tinker).ShouldBeTrue();
        var mouse = new Mouse(game);
        mouse.Choose("Loadout");
        mouse.Arrive("Four sets");
        mouse.Choose("Primary");
        mouse.Arrive("Accuracy");
        var bare = Numbers();

        tinker.TryGetComponent<AttachmentFlagsComponent>(out var fitted).ShouldBeTrue();
        // Sets the flag of place 3 on the catalogue's own instance, without a visit to the
        // fittings.
        fitted.Value.Value = 0b1000;
        var compared = Numbers();
        // Without this the comparison after equipping would prove nothing, as numbers that ignore
        // the fitting would be equal too.
        compared.ShouldNotBe(bare);

        mouse.Choose("Equip");
        mouse.Arrive("Equipped");
        Numbers().ShouldBe(compared);

        // Shows the Tinker and reads the base text of the rows of the screen "Primary", in their
        // order there.
        string[] Numbers()
        {
            // The same instance is set again and again, and a plain assignment of an equal value
            // would notify nobody; forcing it makes the rows reckon anew.
            viewed.SetValueAndForceNotify(tinker);
            game.Frames.Pass(0.2f);
            return
            [
                .. game
                    .Application.Views.Find("Primary")!
                    .SceneObject.GetAllInChildren<StatPresenter>()
                    .Select(row => row._baseText.Value),
            ];
        }
    }

    [Fact]
    public void Of_a_firearm_that_nobody_hears_next_door_the_player_reads_so()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var viewed = menus.Resolve<GlobalModel>().LoadoutPresetsModel.ViewedInventoryInstance;
        var mouse = new Mouse(game);
        mouse.Choose("Loadout");
        mouse.Arrive("Four sets");
        mouse.Choose("Secondary");
        mouse.Arrive("Accuracy");
        var firearms = menus.Resolve<FirearmCatalogue>().AllInstances;
        IsQuiet(firearms, "Clerk").ShouldBeTrue();
        // Porter has to be asked last, since the fittings below are judged on the firearm viewed
        // last. On a loud one the hush tube makes the difference, and the lantern dot makes none.
        IsQuiet(firearms, "Porter").ShouldBeFalse();

        // What would be fitted to the one that was viewed last.
        mouse.Choose("Fittings");
        mouse.Arrive("Brass bead");
        var fittings = menus.Resolve<AttachmentCatalogue>().AllInstances;
        IsQuiet(fittings, "HushTubeStats").ShouldBeTrue();
        IsQuiet(fittings, "LanternDotStats").ShouldBeFalse();

        bool IsQuiet(IReadOnlyList<InventoryInstance> items, string id)
        {
            // First throws where no item has that id, so a wrong name fails the test instead of
            // passing for a loud item.
            viewed.Value = items.First(item => item.Config.Id.Value == id);
            game.Frames.Pass(0.2f);
            return game.Screen.ShownTexts.Contains("Unheard in the next room");
        }
    }

    /// <summary>A fitting has no levels of its own.</summary>
    [Fact]
    public void A_locked_fitting_leads_to_the_next_level_of_its_firearm()
    {
        using var game = new TestGame();
        game.AwaitMainMenu();
        var mouse = new Mouse(game);
        mouse.Choose("Loadout");
        mouse.Arrive("Four sets");
        mouse.Choose("Primary");
        mouse.Arrive("Accuracy");
        mouse.Choose("Fittings");
        mouse.Arrive("Short foregrip");
        mouse.Choose("Short foregrip");
        mouse.Arrive("Upgrade");
        mouse.Choose("Upgrade");
        mouse.Arrive("Earns 50 reputation");

        // He has no copy to spare.
        mouse.Choose("Buy them at the counter");
        // The counter is a screen of its own. Once it is visible, the offer with the reputation
        // must have gone and not lie above it.
        game.Until(() => game.Application.Views.Find("Store")!.IsVisible);
        game.Frames.Pass(0.5f);
        game.Screen.ShownTexts.ShouldNotContain("Earns 50 reputation");
    }

    /// <summary>What the client itself would never have stored: bought nowhere, fitted too early, worn by the wrong one.</summary>
    [Fact]
    public void A_forged_set_is_mended_at_the_next_start()
    {
        using var services = new TestServices();
        using var folder = new TemporaryFolder();
        var device = new TestGameOptions { Services = services, DataFolder = folder.Path };
        using (var game = new TestGame(device))
        {
            var presets = game.AwaitMainMenu().Resolve<GlobalModel>().LoadoutPresetsModel;
            // The fourth set, which is not the equipped one. The values go straight into the
            // model, past the checks that the screens would make.
            var forged = presets.LoadoutModels[3];
            forged.PrimaryFirearmLoadout.FirearmId.Value = "Bellman";
            // Places 0 and 9 are flagged. After the restart Porter still has "+0", while place 9
            // has been taken from it.
            forged.SecondaryFirearmLoadout.AttachmentEquipFlags.Value = new(0b10_0000_0001);
            // A name that exists, but belongs to a firearm and not to a body armour.
            forged.BodyArmourLoadout.BodyArmourId.Value = "Drover";
            forged.SecondaryAbilityLoadout.AbilityId.Value = "NoSuchThing";
            forged.MaskLoadout.Id.Value = "Tavrin_Mask";
            // Sets all 64 flags of the first block, for a player who has earned no skills.
            forged.CharacterLoadout.Skills.SetFirstBlockFlagValue(ulong.MaxValue);
            game.Application.Window.RequestClose();
            game.AwaitExit();
        }

        using var second = new TestGame(device);
        var mended = second.AwaitMainMenu().Resolve<GlobalModel>().LoadoutPresetsModel.LoadoutModels[3];
        // The mending goes value by value: the forged ones fall back to something the player may
        // have, while the heister, the Porter and its permitted fitting stay.
        Summary(mended).ShouldBe("Ithel: Stoker, Porter+0, HarbourVest, FlashTin");
        mended.MaskLoadout.Id.Value.Value.ShouldBe("Ithel_Mask");
        mended.CharacterLoadout.Skills.GetFirstBlock().ShouldBe(0ul);
    }

    [Fact]
    public void Five_hundred_items_scroll_without_new_tiles()
    {
        using var game = new TestGame();
        var menus = game.AwaitMainMenu();
        var mouse = new Mouse(game);
        mouse.Choose("Loadout");
        mouse.Arrive("Four sets");
        mouse.Choose("Primary");
        mouse.Arrive("Accuracy");
        var list = game.Application.Scenes.FindAll<InventoryInstanceCollectionPresenter>()[0];
        var firearms = menus.Resolve<FirearmCatalogue>().AllInstances;
        // Binds the list of the open screen to 500 items instead of its own. The configs are used
        // in turn, by the remainder of the index, while the ids run from 000 to 499 and so are all
        // different.
        list.Bind(
            new ReactiveCollection<InventoryInstance>(
                Enumerable
                    .Range(0, 500)
                    .Select(i => new InventoryInstance(
                        firearms[i % firearms.Count].Config,
                        new ItemInstance
                        {
                            ItemInstanceId = $"{i:000}",
                            ItemId = firearms[i % firearms.Count].Config.Id.Value!,
                        }
                    ))
            )
        );
        game.Frames.Pass(0.5f);
        var scroll = list.SubPresenterParent.SceneObject.GetInParents<ScrollView>()!;
        // A copy of the children before scrolling, to be compared with those found afterwards.
        var tiles = list.SubPresenterParent.SceneObject.Children.ToArray();
        for (var frame = 0; frame < 240; frame++)
        {
            // Over 240 frames this adds up to 14,400 units, with a frame run after each move so
            // that the list can react to it.
            scroll.Offset += new Vector2(0, 60);
            game.Frames.Step();
        }

        tiles.Length.ShouldBe(500);
        // Compares the tiles themselves and their order, so replacing one by another would fail
        // even though the count stayed at 500.
        list.SubPresenterParent.SceneObject.Children.ToArray().ShouldBe(tiles);
    }

    /// <summary>Whether a firearm of that name wears an attachment of that name, in hands or in a preview.</summary>
    private static bool IsSeen(TestGame game, string attachment, string on) =>
        game
            .Application.Scenes.FindAll<AttachmentRenderer>()
            .Any(part =>
                part.Name.StartsWith(attachment, StringComparison.Ordinal)
                && part.SceneObject.GetInParents<FirearmRenderer>()?.Name.StartsWith(on, StringComparison.Ordinal)
                    == true
            );

    /// <summary>
    /// Gives heister, primary, secondary, body armour and throwable in one line, with the flagged
    /// places behind each firearm. A Tinker with flags 0b1001 reads "Tinker+0+3", and one without
    /// attachments just "Tinker".
    /// </summary>
    private static string Summary(LoadoutModel loadout)
    {
        static string Armed(FirearmLoadoutModel slot) =>
            slot.FirearmId.Value.Value
            + string.Concat(
                Enumerable
                    .Range(0, AttachmentEquipFlags.MaxAttachments)
                    .Where(place => slot.AttachmentEquipFlags.Value[place])
                    .Select(place => $"+{place}")
            );
        return $"{loadout.CharacterLoadout.CharacterId.Value.Value}: {Armed(loadout.PrimaryFirearmLoadout)}, "
            + $"{Armed(loadout.SecondaryFirearmLoadout)}, {loadout.BodyArmourLoadout.BodyArmourId.Value.Value}, "
            + $"{loadout.SecondaryAbilityLoadout.AbilityId.Value.Value}";
    }

    /// <summary>A player who owns one device.</summary>
    private abstract class Hands(TestGame game)
    {
        protected TestGame Game => game;

        public abstract void Choose(string label);
        /// <summary>
        /// Steps to the next tab of whatever screen is open: the next set among the four, or
        /// another kind within a slot.
        /// </summary>
        public abstract void NextKind();
        protected abstract void Equip();
        protected abstract void Fittings();
        protected abstract void Back();

        /// <summary>A screen takes no keys while it comes in.</summary>
        public void Arrive(string text)
        {
            game.AwaitText(text);
            game.Frames.Pass(0.5f);
        }

        /// <summary>Something else for every slot, and a sight for the first, which the preview shows at once.</summary>
        public void Outfit(bool isOther, string sight, string sidearm)
        {
            // The round starts on the screen of the four sets and comes back to it after each
            // slot, as Leave waits for its text. A call from another screen would not find the
            // first door.
            Enter("Primary", "Accuracy");
            if (isOther)
            {
                NextKind();
                Take();
            }

            Fittings();
            Arrive(sight);
            // A fitting that is on offers to be taken off, where other items read "Equipped".
            Take("Take off");
            // Five letters are enough to match a label to a renderer: "Lantern dot" gives "Lante",
            // which "LanternDot" starts with, although the rest is spelt differently. The empty
            // name accepts any firearm, but there must be one above the attachment.
            game.Until(() => IsSeen(game, sight[..5], on: ""));
            // Two steps back are needed here, from the fittings to the firearm and from there to
            // the sets. No text is awaited between them, so the pause gives the firearm's screen
            // time to take keys again.
            Back();
            game.Frames.Pass(0.5f);
            Leave();

            Enter("Secondary", "Accuracy");
            Choose("Clerk");
            if (sidearm != "Clerk")
            {
                Choose(sidearm);
            }

            Take();
            Leave();

            Enter("Throwable", "Lethal");
            NextKind();
            Take();
            Leave();

            Enter("Heister", "Own mask, suit, gloves and skills come along.");
            NextKind();
            Take();
            Leave();
        }

        private void Enter(string door, string shown)
        {
            Choose(door);
            Arrive(shown);
        }

        /// <summary>
        /// Waits for the offer before equipping and for the changed label after it, so the next
        /// step does not overtake the change.
        /// </summary>
        private void Take(string taken = "Equipped")
        {
            Arrive("Equip");
            Equip();
            Arrive(taken);
        }

        private void Leave()
        {
            Back();
            Arrive("Four sets");
        }
    }

    private sealed class Mouse(TestGame game) : Hands(game)
    {
        public override void Choose(string label) => Game.Screen.Click(label);

        /// <summary>
        /// Clicks on the hint that shows the key, as a mouse has no shoulder button to press.
        /// </summary>
        public override void NextKind() => Game.Screen.Click("E");

        protected override void Equip() => Game.Screen.Click("Equip");

        protected override void Fittings() => Game.Screen.Click("Fittings");

        protected override void Back() => Game.Screen.Click("Back");
    }

    /// <summary>Moves the focus towards what is to be chosen.</summary>
    private abstract class Walker(TestGame game) : Hands(game)
    {
        public override void Choose(string label)
        {
            // It may be shown twice once the focus is on it.
            var (target, walked) = (Game.Screen.CenterOf(label), new List<string>());
            // Has no end of its own: it is left once the focus covers the target, or fails at the
            // thirteenth look, after twelve rounds of steps.
            for (var steps = 0; ; steps++)
            {
                var from = Game.Screen.Ui.Focus.Selected;
                // With nothing selected there is no rectangle, and the way becomes zero. Both
                // devices turn a zero step into "down", which gives the focus a chance to appear
                // somewhere.
                var rect = from?.SceneObject.RectTransform.ScreenRect;
                if (rect?.Contains(target) == true)
                {
                    break;
                }

                steps.ShouldBeLessThan(12, $"The focus went {string.Join(" > ", walked)} for {label}.");
                walked.Add($"{from?.Name}");
                var way = target - (rect?.Center ?? target);
                var (across, along) = (new Vector2(MathF.Sign(way.X), 0), new Vector2(0, MathF.Sign(way.Y)));

                // What lies straight below a wide control is not aside of it.
                var gap = Vector2.Max(Vector2.Zero, Vector2.Abs(way) - (rect?.Size ?? default) / 2);
                var goesAcross = gap.X > gap.Y;
                Step(goesAcross ? across : along);
                // Nothing lay that way, so the other axis is tried within the same round. If that
                // fails too, the next round starts from the same control and the count runs on.
                if (Game.Screen.Ui.Focus.Selected == from)
                {
                    Step(goesAcross ? along : across);
                }
            }

            // Reached only with the focus on the target, so the press cannot go to a neighbour.
            Press();
        }

        protected abstract void Step(Vector2 way);
        protected abstract void Press();
    }

    private sealed class Keyboard(TestGame game) : Walker(game)
    {
        public override void NextKind() => Game.Screen.Press(Key.E);

        protected override void Equip() => Game.Screen.Press(Key.R);

        protected override void Fittings() => Game.Screen.Press(Key.F);

        protected override void Back() => Game.Screen.Press(Key.Escape);

        protected override void Press() => Game.Screen.Press(Key.Return);

        /// <summary>
        /// One axis at most is set in a step, and upwards is positive. What is neither right, left
        /// nor up goes down, a zero step included.
        /// </summary>
        protected override void Step(Vector2 way) =>
            Game.Screen.Press(
                way.X > 0 ? Key.RightArrow
                : way.X < 0 ? Key.LeftArrow
                : way.Y > 0 ? Key.UpArrow
                : Key.DownArrow
            );
    }

    private sealed class Pad(TestGame game) : Walker(game)
    {
        public override void NextKind() => Game.Screen.Press(GamepadButton.RightShoulder);

        protected override void Equip() => Game.Screen.Press(GamepadButton.West);

        protected override void Fittings() => Game.Screen.Press(GamepadButton.North);

        protected override void Back() => Game.Screen.Press(GamepadButton.East);

        protected override void Press() => Game.Screen.Press(GamepadButton.South);

        /// <summary>
        /// Keeps the same order of cases as the keyboard, so both walk the same way from the same
        /// focus.
        /// </summary>
        protected override void Step(Vector2 way) =>
            Game.Screen.Press(
                way.X > 0 ? GamepadButton.DpadRight
                : way.X < 0 ? GamepadButton.DpadLeft
                : way.Y > 0 ? GamepadButton.DpadUp
                : GamepadButton.DpadDown
            );
    }
}
