using Engine.Input;
using Engine.Mathematics;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using Support;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Crews;

// What he does to people and things.
internal sealed partial class Burglar
{
    /// <summary>Holds a witness up with the firearm, and ties him.</summary>
    public void TieUp(HeistAlertnessIndicator who)
    {
        var body = who.SceneObject.Require<CharacterStateMachine>();
        if (body.IsTied)
        {
            return;
        }

        Note($"goes up to {who.Name}");
        for (var end = Seconds + 60; !body.IsTied; )
        {
            if (Seconds > end || !IsQuiet)
            {
                throw new HeistFailed($"cannot tie up {who.Name}, who is {body.CurrentState}");
            }

            // On the way to a door he may have had to wait, or to tie up another.
            _victim = who;
            if (FindWay(who.Transform.Position).Door is { } door)
            {
                Head(Position);
                GoTo(FrontOf(door));
                Open(door);
                end = Seconds + 60;
                continue;
            }

            if (LengthOf(FindWay(who.Transform.Position).Way) > Nearby)
            {
                Run(who.Transform.Position);
                continue;
            }

            if (!HoldUp(who))
            {
                continue;
            }

            Hands.Release(Key.W);
            using (Holding(InteractUp))
            {
                for (var tick = 0; tick < 150 && !body.IsTied; tick++)
                {
                    Hands.TurnTowards(Player.Hero, WaistOf(who));
                    Step();
                }
            }
        }

        _victim = null;
        Note($"has tied up {who.Name}");
        Draw(isSuppressed: true);
    }

    /// <summary>Keeps the firearm on a witness until he lies on the floor.</summary>
    public void Threaten(HeistAlertnessIndicator who)
    {
        var body = who.SceneObject.Require<CharacterStateMachine>();
        for (var end = Seconds + 5; body.CurrentState != CharacterState.Prone && Seconds < end; )
        {
            Hands.TurnTowards(Player.Hero, WaistOf(who));
            Step();
        }
    }

    /// <summary>All witnesses there, the nearest first.</summary>
    public void TieUpAll(Func<Vector3, bool> isIn)
    {
        while (
            _watchers.FindAll(each => each is { Walks: false, IsCamera: false, IsAwake: true } && isIn(each.Place))
                is [_, ..] witnesses
        )
        {
            TieUp(witnesses.MinBy(each => DistanceTo(each.Place))!.Mind);
            Step(30);
        }
    }

    private static Vector3 WaistOf(HeistAlertnessIndicator who) =>
        who.Transform.Position
        + new Vector3(
            0,
            who.SceneObject.Require<CharacterStateMachine>().CurrentState == CharacterState.Prone ? 0.2f : 1.1f,
            0
        );

    /// <summary>Never takes his aim off him. Gives whether he is close enough.</summary>
    private bool HoldUp(HeistAlertnessIndicator witness)
    {
        var place = witness.Transform.Position;
        if (DistanceTo(place) > 1.3f)
        {
            var way = FindWay(place).Way;
            Hands.TurnTowards(Player.Hero, WaistOf(witness));
            Head(way.Find(corner => DistanceTo(corner) > 0.2f));
            return false;
        }

        var isAimed = Hands.TurnTowards(Player.Hero, WaistOf(witness)) < 8;

        Head(Position);
        return isAimed;
    }

    /// <summary>A step in that direction, wherever he looks.</summary>
    private void Head(Vector3 place)
    {
        var yaw = Player.Hero.Require<NetworkCharacter>().Controller.FixedData.LookYaw;
        var way = Vector3.Transform((place - Position).Flat, Quaternion.Euler(0, -yaw));
        foreach (
            var (key, share) in (ReadOnlySpan<(Key, float)>)
                [(Key.W, way.Z), (Key.S, -way.Z), (Key.D, way.X), (Key.A, -way.X)]
        )
        {
            if (share > 0.38f * way.Length() && way.Length() > 0.1f)
            {
                Hands.Press(key);
            }
            else
            {
                Hands.Release(key);
            }
        }

        Step();
    }

    /// <summary>Goes where he can touch it, and then <see cref="Use"/>s it.</summary>
    public void Work(Vector3 point, Func<bool> isDone, float seconds, string what)
    {
        if (!isDone())
        {
            GoTo(PlaceBefore(point), within: 0.25f);
            Use(point, isDone, seconds, what);
        }
    }

    public bool Has(ObjectiveItemType item) =>
        Player.Hero.Require<ObjectiveInventory>().TryGetObjectiveItem(item, out var count) && count > 0;

    /// <summary>A card, or the charge.</summary>
    public void TakeCard(string name) => Take(Player.All<ObjectiveItem>().First(each => each.Name.StartsWith(name)));

    /// <summary>And ties up who stands beside it.</summary>
    public void Take(ObjectiveItem card)
    {
        if (Hides)
        {
            TieUpAll(place => Vector3.Distance(place, card.Transform.Position) < 4);
        }

        var items = Player.Hero.Require<ObjectiveInventory>().ObjectiveItemLookup;
        var count = items.Count;
        Work(card.Transform.Position, () => items.Count > count, 3, $"take the {card.Name}");
    }

    /// <summary>What weighs nothing, and pays at once.</summary>
    public void Pocket(BonusLootItem trinket) =>
        Work(trinket.Transform.Position, () => !trinket.HasValidObject(), 1.5f, "pocket the jewels");

    public bool IsUsed(string thing) =>
        Player.All<Interactable>().Single(each => each.Name == thing) is { SuccessfulInteractionCount: > 0 };

    public void Hack(string computer)
    {
        var screen = Player.All<HackableComputer>().Single(each => each.Name == computer);
        Work(
            screen.Transform.Position + new Vector3(0, 0.2f, 0),
            () => screen.TotalHackTimeAfterModifiers > 0,
            3,
            $"hack the {computer}"
        );
    }

    /// <summary>Stays with the drill until it is through.</summary>
    public void DrillOpen(string place)
    {
        var spot = Player.All<DrillPlacer>().MinBy(each => Vector3.Distance(each.Transform.Position, Position))!;
        Work(spot.Transform.Position, () => Player.All<Drill>().Count > 0, 4, $"set the drill on the {place}");
        var drill = Player.All<Drill>()[0];
        while (!drill.IsFinished)
        {
            if (drill.IsJammed)
            {
                Work(drill.Transform.Position, () => !drill.IsJammed || drill.IsFinished, 2, "mend the drill");
            }

            Until(() => drill.IsJammed || drill.IsFinished, seconds: 5);
        }
    }

    /// <summary>Brings his load to where it counts.</summary>
    public void Deliver(Vector3 place)
    {
        Sweep();
        var load = Bag.CurrentCashValueInThousands;
        GoTo(place);
        if (!Until(() => Bag.IsEmpty, seconds: 3))
        {
            throw new HeistFailed($"cannot leave his load at {place}");
        }

        Note($"has delivered {load},000");
    }

    /// <summary>Tells the driver. While nobody knows, there is nothing to wait for.</summary>
    public void Leave(Vector3 driver)
    {
        var asked = Asked;
        Work(driver, () => Asked != asked, 1.5f, "tell the driver");
        if (IsUnseen)
        {
            _hasWon = true;
            Use(driver, () => IsOver, 1, "leave at once");
        }

        AwaitTheEnd();
    }

    /// <summary>Over something, and will come out at its far end by himself.</summary>
    private bool IsCarried => Player.State == CharacterState.TraversingLink;

    /// <summary>By a window, a ladder or a lift.</summary>
    public void Climb(string name)
    {
        var passage = Player.Application.Scenes.FindAll<Passage>().Single(each => each.Name == $"Passage {name}");
        GoTo(passage.Transform.Position, within: 0.25f);
        Use(
            passage.Transform.TransformPoint(new(0, 1.3f, 0.45f)),
            () => IsCarried || DistanceTo(passage._exit.Position) < 0.5f,
            passage.SceneObject.Require<Interactable>()._interactions[0].InteractionSeconds + 4,
            $"climb by {name}"
        );
        while (IsCarried)
        {
            Step();
        }

        _crumbs.Clear();
        Step(20);
    }

    /// <summary>Whether anything of that kind is left.</summary>
    public bool Sees(string kind) => Player.All<LootItem>().Exists(each => each.Name.StartsWith(kind));

    /// <summary>Fills his bag with what is worth most for its weight, of what he may have. Gives whether he has anything.</summary>
    public bool FillBag(params string[] kinds)
    {
        Sweep();
        foreach (var kind in kinds)
        {
            while (
                Player
                    .All<LootItem>()
                    .Where(each => each.Name.StartsWith(kind) && each.FitsInto(Bag))
                    .MinBy(each =>
                        Vector3.Distance(each.Transform.Position, Position)
                        + (IsInView(each.Transform.Position) ? 50 : 0)
                    )
                    is { } loot
            )
            {
                var worth = Bag.CurrentCashValueInThousands;

                // A friend may be quicker.
                Work(
                    loot.Transform.Position + new Vector3(0, 0.08f, 0),
                    () => Bag.CurrentCashValueInThousands > worth || !loot.HasValidObject(),
                    loot.SceneObject.Require<Interactable>()._interactions[0].InteractionSeconds,
                    $"take {loot.Name}"
                );
            }
        }

        return !Bag.IsEmpty;
    }

    /// <summary>The nearest ground from which he sees and reaches a point.</summary>
    private Vector3 PlaceBefore(Vector3 point) =>
        Player
            .FindGroundBefore(point)
            .OrderBy(ground =>
                Vector3.Distance(ground, Position)
                + 2 * (ground - point).Flat.Length()
                + (IsInView(ground + Chest) ? 12 : 0)
            )
            .Select(static ground => (Vector3?)ground)
            .FirstOrDefault()
        ?? throw new HeistFailed($"finds no place from which to reach {point}");

    private LootInventory Bag => Player.Hero.Require<LootInventory>();
}
