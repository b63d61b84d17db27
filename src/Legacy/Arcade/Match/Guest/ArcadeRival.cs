/*
 * Drives a guest's avatar through a whole match with two routines that Start launches. One answers
 * what is asked between the rounds (casting, readiness, voting) about once a second, and the other
 * ticks a brain while a round is played and the avatar lives. In a tick the desires search the
 * scene, write what they find into the shared Knowledge and rate it, and the behaviours Fight,
 * Help and Work steer the avatar by it. The behaviours inherit their walking from Doing, which
 * follows the way that ArcadePaths.Find lays out. Both routines look at Enabled before they begin
 * a pass.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Legacy.Brains;
using Legacy.Brains.Nodes;
using Legacy.Characters;
using Legacy.Items;
using Legacy.Texts;

namespace Legacy.Arcade.Match;

/// <summary>Plays for a guest: robs or guards, helps mates up, and shoots whom it sees. What it wants is in an XML file.</summary>
public sealed class ArcadeRival : Component
{
    private const float SecondsBetweenChoices = 1;

    private readonly BrainManager _manager = new([
        new()
        {
            m_Type = EnemyType.DeltaSoldier,
            m_TextAsset = Resources.Current.Load<TextAsset>("Brains/ArcadeRival"),
        },
    ]);

    private Brain _brain = null!;

    /// <summary>Seconds for which it leaves a choice to the person for whom it plays.</summary>
    public float Patience { get; set; }

    private ArcadeGuest Guest { get; set; } = null!;

    /// <summary>
    /// Guest comes first, since both routines and the parts of the brain reach the match through
    /// it. The factories of Fight, Help and both desires cast the memory to Knowledge, so the brain
    /// has to be created with that memory type or the cast throws.
    /// </summary>
    protected override void Start()
    {
        Guest = SceneObject.Require<ArcadeGuest>();
        _manager.RegisterCustomBehavior("Fight", (_, memory) => new Fight(this, (Knowledge)memory));
        _manager.RegisterCustomBehavior("Help", (_, memory) => new Help(this, (Knowledge)memory));
        _manager.RegisterCustomBehavior("Work", (_, _) => new Work(this));
        _manager.RegisterCustomDesire("SeesEnemy", (_, memory) => new SeesEnemy(this, (Knowledge)memory));
        _manager.RegisterCustomDesire("MissesMate", (_, memory) => new MissesMate(this, (Knowledge)memory));
        // Neutral only fills the gap until the first tick, before which Think sets the side that
        // the guest plays on.
        _brain = _manager.CreateBrain<Brain, Knowledge>(EnemyType.DeltaSoldier, TeamAIDefs.Side.Neutral);
        _manager.ActivateBrain(_brain);
        _manager.StartBrainTicking();
        StartRoutine(TakePart());
        StartRoutine(Think());
    }

    protected override void OnDestroy() => _manager.ReleaseAll();

    /// <summary>Takes any character that is free, and asks for more after each round.</summary>
    private IEnumerable<Wait> TakePart()
    {
        // A phase that lasts is answered again on the next pass, so a vote or a ready sign may be
        // given more than once.
        while (true)
        {
            yield return Wait.Seconds(SecondsBetweenChoices);
            if (!Enabled)
            {
                continue;
            }

            switch (Guest.Phase)
            {
                case MatchPhase.Over:
                    yield return Wait.Seconds(Patience);
                    // Enabled is read again because it may have changed while the routine waited.
                    if (Enabled)
                    {
                        Guest.ShowEmoji(Application.Random.Range(0, 2) == 0 ? 1 : -1);
                        Guest.Say(TextBase.GetRaw("Arcade_GoodRound"));
                        Guest.Vote(playAgain: true);
                    }

                    break;
                case MatchPhase.Versus:
                    yield return Wait.Seconds(Patience / 2);
                    Guest.MakeReady();
                    break;
                case MatchPhase.Casting when Guest.IsOnTurn:
                    yield return Wait.Seconds(Patience);
                    // The turn may have passed on, or the person may have chosen, during the wait,
                    // so both conditions are checked afresh before it picks one of the characters
                    // offered.
                    if (Enabled && Guest.IsOnTurn)
                    {
                        Guest.Choose(Application.Random.Range(0, Guest.Offered.Count));
                    }

                    break;
                // Reached only when the guest is not on turn, as the case above catches that
                // first.
                case MatchPhase.Casting when Guest.HasChosen:
                    Guest.MakeReady();
                    break;
            }
        }
    }

    private IEnumerable<Wait> Think()
    {
        while (true)
        {
            yield return Wait.NextFrame;
            // The pattern also fails while there is no avatar, which is why the parts of the brain
            // may use Avatar without a check of their own.
            if (Enabled && Guest is { Phase: MatchPhase.Playing, Avatar.State.IsDeath: false })
            {
                // The sides change with each round.
                _brain.GetID().Side = Guest.Side.Team();
                foreach (var wait in _manager.TickAllBrains(Clock.DeltaTime))
                {
                    // Hands each wait of the manager on to the scheduler, so one pass over the
                    // brains can stretch over several frames.
                    yield return wait;
                }
            }
        }
    }

    /// <summary>What it has found, for whichever of its parts acts on it.</summary>
    private sealed class Knowledge(TeamAIDefs.Side inSide) : Memory(inSide)
    {
        /// <summary>
        /// SeesEnemy sets this at each of its ticks, to null when nobody is in sight, and Fight
        /// reads it.
        /// </summary>
        public ResourceInstance<IFigure> Enemy { get; } = new();
        /// <summary>
        /// MissesMate sets this in the same way, and Help reads it.
        /// </summary>
        public ResourceInstance<ArcadePlayer> Fallen { get; } = new();

        public override void Initialize() { }

        public override void Release() { }
    }

    private sealed class Brain(EnemyType inType, Knowledge inMemory) : BrainBase<Knowledge>(inMemory)
    {
        /// <summary>
        /// Death is dealt with in Think, which does not tick the brain while the avatar is dead, so
        /// the brain itself can count as alive throughout.
        /// </summary>
        public override bool IsAlive => true;

        public override string ToString() => $"{inType} {GetID()}";
    }

    /// <summary>
    /// Base of what the rival can do. It keeps the way being walked between ticks, so that a search
    /// is made only when the goal or the avatar has moved too far for the old one.
    /// </summary>
    private abstract class Doing(ArcadeRival rival) : IBehavior
    {
        private const float Near = 0.3f;

        private readonly Stack<Vector3> _way = [];
        /// <summary>
        /// The goal of the last search, not of the last call, so small moves of a goal add up until
        /// they exceed the limit in GoTo.
        /// </summary>
        private Vector3 _goal;
        /// <summary>
        /// Where the avatar stood at the last call of GoTo. A jump of more than 1 since then means
        /// that the old way no longer fits.
        /// </summary>
        private Vector3 _place;

        protected ArcadeRival Rival => rival;
        protected ArcadeGuest Guest => rival.Guest;
        protected ArcadePlayer Avatar => rival.Guest.Avatar!;
        protected float Now => rival.Clock.Time;

        public void OnCreate() { }

        /// <summary>
        /// Sets the remembered goal to the origin, so that the next goal more than 0.5 away from
        /// there starts a new search.
        /// </summary>
        public virtual void OnActivate() => _goal = default;

        /// <summary>
        /// Lets go of whatever was being used, or the next behaviour would go on using it. The
        /// avatar may be gone by now, hence the null check.
        /// </summary>
        public void OnDeactivate() => Guest.Avatar?.IsUsing = false;

        public void OnDestroy() { }

        public abstract void OnTick(float inBrainDeltaTime);

        /// <summary>
        /// Turns about the vertical axis only and ignores height. A way along +Z gives 0 degrees,
        /// and one along +X gives 90.
        /// </summary>
        protected void Face(Vector3 way) => Avatar.Yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));

        /// <summary>Takes a step. True once it is there.</summary>
        protected bool GoTo(Vector3 goal)
        {
            var place = Avatar.Feet;
            if (Vector3.Distance(goal, _goal) > 0.5f || Vector3.Distance(place, _place) > 1)
            {
                // Whoever has fallen begins elsewhere.
                _goal = goal;
                ArcadePaths.Find(place, goal, _way);
            }

            _place = place;
            // The goal lies at the bottom of the stack, so an empty stack means that it was
            // reached. Later calls with the same goal stay true while the avatar is not moved
            // away.
            if (!_way.TryPeek(out var next))
            {
                Avatar.Walk = default;
                return true;
            }

            var way = next - place;
            Face(way);
            // Full speed ahead is enough, because Face has just turned the avatar towards the next
            // place.
            Avatar.Walk = Vector2.UnitY;
            // Height is left out, so a difference in floor level cannot keep a place from being
            // reached. When the last place is popped this still returns false, and the next call
            // stops the avatar and returns true.
            if (new Vector2(way.X, way.Z).Length() < Near)
            {
                _way.Pop();
            }

            return false;
        }
    }

    private sealed class Fight(ArcadeRival rival, Knowledge knowledge) : Doing(rival)
    {
        private const float SecondsToAim = 0.6f;
        private const float SecondsBetweenBursts = 0.9f;
        private const int ShotsPerBurst = 3;
        private const float Spread = 0.8f;
        private const float ThrowRange = 9;

        private float _mayShootAt;
        /// <summary>
        /// Starts at zero and is not reset on activation, so the first tick with an enemy chooses
        /// tactics at once.
        /// </summary>
        private float _thinkAt;
        /// <summary>
        /// Counts on from one fight to the next, so a new fight may begin in the middle of a burst.
        /// </summary>
        private int _shots;

        /// <summary>Nobody shoots in the moment in which they see somebody.</summary>
        public override void OnActivate()
        {
            base.OnActivate();
            _mayShootAt = Now + SecondsToAim;
        }

        public override void OnTick(float inBrainDeltaTime)
        {
            if (knowledge.Enemy.GetValue() is not { IsDown: false } enemy)
            {
                return;
            }

            // Aims 0.5 below the eyes of the enemy. The length is kept, as it serves as the
            // distance below.
            var way = enemy.Eyes - new Vector3(0, 0.5f, 0) - Avatar.Eyes;
            Face(way);
            // Sways from side to side, once in about 3.1 seconds, and closes in at 0.6 of full
            // speed while the enemy is more than 8 away.
            Avatar.Walk = new(MathF.Sin(Now * 2), way.Length() > 8 ? 0.6f : 0);
            if (Now >= _thinkAt)
            {
                _thinkAt =
                    Now + AbilityStatics.DefaultWaitDurationBeforeAbilityAI + Rival.Application.Random.Range(2f, 6f);
                ChangeTactics(way.Length());
            }

            if (Now < _mayShootAt || Now < Guest.BlindUntil || Avatar.Weapon is not { } weapon)
            {
                return;
            }

            // At 600 rounds a minute the gap is 0.1 seconds, and faster weapons are held to that.
            // Every third shot adds 0.9, which makes 1.0 for the same weapon.
            _mayShootAt = Now + Math.Max(0.1f, 60 / weapon.RoundsPerMinute);
            if (++_shots % ShotsPerBurst == 0)
            {
                _mayShootAt += SecondsBetweenBursts;
            }

            var random = Rival.Application.Random;
            // The miss is turned into the avatar's own axes and added to the full way to the
            // enemy, so it is a distance at the target and not an angle. A sideways 0.8 is about
            // 11 degrees at a distance of 4, but under 6 at 8.
            var miss = new Vector3(random.Range(-Spread, Spread), random.Range(-Spread, Spread), 0);
            Guest.Shoot(way + Vector3.Transform(miss, Avatar.Transform.Rotation));
            // Goes back to the big weapon after one throw. Otherwise the following shots would be
            // throws too.
            if (weapon.Category == WeaponDefs.WeaponSlot.Explosive)
            {
                Guest.SwitchTo(WeaponDefs.WeaponSlot.Big);
            }
        }

        /// <summary>Another weapon when one is empty, a grenade now and then, or an ability.</summary>
        private void ChangeTactics(float distance)
        {
            var isEmpty = Avatar.AmmoInGun + Avatar.AmmoInInventory == 0;
            var thrown = Avatar.Data.CharacterInventory.GetWeaponSlot(WeaponDefs.WeaponSlot.Explosive)?.Weapon;
            // The order matters: an empty weapon is replaced before anything else is considered,
            // and an ability is used only if no grenade is chosen.
            if (isEmpty)
            {
                Guest.SwitchTo(WeaponDefs.WeaponSlot.Small);
            }
            else if (
                thrown is not null
                && distance is > 4 and < ThrowRange
                && !WeaponDefs.m_RestrictedWeaponsForBots.Contains(thrown.WeaponID)
                && Rival.Application.Random.Value() < 0.35f
            )
            {
                // Only takes the grenade in hand. OnTick throws it with the next shot that the
                // timing allows.
                Guest.SwitchTo(WeaponDefs.WeaponSlot.Explosive);
            }
            else
            {
                Guest.UseAbility(Rival.Application.Random.Range(0, 2));
            }
        }
    }

    /// <summary>Goes to a mate who has fallen, and helps.</summary>
    private sealed class Help(ArcadeRival rival, Knowledge knowledge) : Doing(rival)
    {
        public override void OnTick(float inBrainDeltaTime)
        {
            if (knowledge.Fallen.GetValue() is { } mate)
            {
                var isNear = Vector3.Distance(mate.Feet, Avatar.Feet) < 1.2f;
                // Help is given by holding use within 1.2 of the mate, and use is let go as soon
                // as the distance grows. GoTo's own answer is not needed, since nearness to the
                // mate decides.
                Avatar.IsUsing = isNear;
                if (isNear)
                {
                    Avatar.Walk = default;
                }
                else
                {
                    GoTo(mate.Feet);
                }
            }
        }
    }

    private sealed class Work(ArcadeRival rival) : Doing(rival)
    {
        /// <summary>
        /// The round that a guard walks, post by post. Heisters do not use it.
        /// </summary>
        private static readonly Vector3[] Beat = [new(23.5f, 0, 3.6f), new(12, 0, 7), new(23.5f, 0, 13.7f)];

        /// <summary>Mates who drill together do not stand in each other.</summary>
        private static readonly Vector3[] AtSafe =
        [
            new(-1, 0, 0.7f),
            new(-1, 0, -0.5f),
            new(-0.2f, 0, 1.3f),
            new(-1.7f, 0, 0.1f),
        ];

        /// <summary>
        /// Grows by one at each post reached, and the remainder picks the place, so post 3 is the
        /// first one again.
        /// </summary>
        private int _post;
        /// <summary>
        /// Limits the call for help to one per activation.
        /// </summary>
        private bool _hasCalled;

        public override void OnActivate()
        {
            base.OnActivate();
            _hasCalled = false;
            // Uses the quiet moment to reload when less than half a magazine is left, such as 14
            // of 30.
            if (Avatar.Weapon is { } weapon && Avatar.AmmoInGun < weapon.MagazineCapacity / 2)
            {
                Avatar.Reload();
            }
        }

        public override void OnTick(float inBrainDeltaTime)
        {
            Avatar.IsSprinting = Avatar.State.IsCarryingBag;
            if (
                Avatar.Weapon is { } weapon
                && Avatar.AmmoInInventory < weapon.MaxAmmo
                && Guest.FindPickup() is { } rounds
            )
            {
                Guest.PickUp(rounds);
            }

            var isHeister = Guest.Side == ArcadeSide.Heisters;
            // A guard walks the beat, a heister with a bag goes next to the van, and one without
            // goes to a spot at the safe. There are four spots, so controllers 1 and 5 would share
            // one.
            var goal =
                !isHeister ? Beat[_post % Beat.Length]
                : Avatar.State.IsCarryingBag ? Round.Van + Vector3.UnitX
                : Round.Safe + AtSafe[Avatar.Entity.Controller % AtSafe.Length];
            var isThere = GoTo(goal);
            // Use is held only while standing at the goal, and is released during the walk.
            Avatar.IsUsing = isThere;
            if (!isThere)
            {
                return;
            }

            if (isHeister)
            {
                // The goal lies beside the safe or the van, and GoTo leaves the avatar facing the
                // way it came, so it has to be turned to the thing itself.
                Face((Avatar.State.IsCarryingBag ? Round.Van : Round.Safe) - Avatar.Feet);
                if (Guest.Drilled > 0.2f && !_hasCalled)
                {
                    _hasCalled = true;
                    Guest.CallForHelp();
                }
            }
            else
            {
                // The next tick takes the following post as its goal.
                _post++;
                Guest.UseAbility(0);
            }
        }
    }

    /// <summary>Finds the nearest opponent whom no wall hides, a decoy as well as a player.</summary>
    private sealed class SeesEnemy(ArcadeRival rival, Knowledge knowledge) : DesireBase
    {
        public override void OnTick(float inBrainDeltaTime)
        {
            var self = rival.Guest.Avatar!;
            var enemies = TeamAIDefs.GetEnemiesOfSide(knowledge.AI_ID.Side);
            IFigure? nearest = null;
            foreach (var figure in rival.Application.Scenes.FindAll<IFigure>())
            {
                // The sight test comes last, so it runs only for opponents who would be nearer
                // than the best so far. One behind a wall fails it and does not displace a visible
                // one farther off.
                if (
                    enemies.Contains(figure.Side.Team())
                    && !figure.IsDown
                    && (nearest is null || DistanceTo(figure) < DistanceTo(nearest))
                    && Ballistics.IsInSight(self.Eyes, figure.Eyes)
                )
                {
                    nearest = figure;
                }
            }

            // Whoever carries money runs.
            knowledge.Enemy.SetValue(nearest);
            // The enemy is recorded even when a bag brings the rating down to 0. The 3 is above
            // the 2 that MissesMate gives for a fallen mate.
            m_ActualDesirability = nearest is null || self.State.IsCarryingBag ? 0 : 3;

            // Squared, which is enough to compare two distances but is not a distance itself.
            float DistanceTo(IFigure figure) => Vector3.DistanceSquared(figure.Feet, self.Feet);
        }
    }

    private sealed class MissesMate(ArcadeRival rival, Knowledge knowledge) : DesireBase
    {
        private const float Earshot = 14;

        public override void OnTick(float inBrainDeltaTime)
        {
            var self = rival.Guest.Avatar!;
            // Takes the first fallen mate within earshot, who need not be the nearest, and walls
            // do not matter. With none, the value becomes null and the rating 0.
            knowledge.Fallen.SetValue(
                rival
                    .Application.Scenes.FindAll<ArcadePlayer>()
                    .Find(mate =>
                        mate != self
                        && mate.Side == self.Side
                        && mate.State.IsDeath
                        && Vector3.Distance(mate.Feet, self.Feet) < Earshot
                    )
            );
            m_ActualDesirability = knowledge.Fallen.GetValue() is null || self.State.IsCarryingBag ? 0 : 2;
        }
    }
}
