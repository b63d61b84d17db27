using Engine.Async;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using Legacy.Brains;
using Legacy.Brains.Nodes;
using Legacy.Brains.Trees;

namespace Legacy.Arcade.Match;

/// <summary>Plays for a guest: robs or guards, and shoots whom it sees. What it wants is written in an XML file.</summary>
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

    private ArcadeGuest Guest => SceneObject.Require<ArcadeGuest>();

    protected override void Start()
    {
        _manager.RegisterCustomBehavior("Fight", (_, _) => new Fight(this));
        _manager.RegisterCustomBehavior("Work", (_, _) => new Work(this));
        _manager.RegisterCustomDesire("SeesEnemy", (_, _) => new SeesEnemy(this));
        _manager.ActivateBrain(_manager.CreateBrain<Brain, Nothing>(EnemyType.DeltaSoldier, TeamAIDefs.Side.Neutral));
        _manager.StartBrainTicking();
        StartRoutine(TakePart());
        StartRoutine(Think());
    }

    protected override void OnDestroy() => _manager.ReleaseAll();

    /// <summary>Takes the first character that is free, and asks for more after each round.</summary>
    private IEnumerable<Wait> TakePart()
    {
        for (var character = 0; ; character++)
        {
            yield return Wait.Seconds(SecondsBetweenChoices);
            if (Guest.IsRoundOver)
            {
                Guest.Vote(playAgain: true);
            }
            else if (Guest is { HasChosen: true, Avatar: null })
            {
                Guest.MakeReady();
            }
            else if (Guest is { HasChosen: false, IsOnTurn: true })
            {
                Guest.Choose(character % Roster.Heisters.Length);
            }
        }
    }

    private IEnumerable<Wait> Think()
    {
        while (true)
        {
            yield return Wait.NextFrame;
            if (Enabled && Guest.Avatar is { State.IsDeath: false })
            {
                foreach (var wait in _manager.TickAllBrains(Clock.DeltaTime))
                {
                    yield return wait;
                }
            }
        }
    }

    /// <summary>The nearest other player whom no wall hides. Without a round left, it had better work.</summary>
    private ArcadePlayer? FindEnemy()
    {
        var self = Guest.Avatar!;
        return Application
            .Scenes.FindAll<ArcadePlayer>()
            .Where(other =>
                other != self
                && self.AmmoInGun + self.AmmoInInventory > 0
                && !other.State.IsDeath
                && !Application.Physics.Linecast(self.Eyes, other.Eyes, LayerMask.All)
            )
            .MinBy(other => Vector3.Distance(other.Transform.Position, self.Transform.Position));
    }

    private sealed class Nothing(TeamAIDefs.Side inSide) : Memory(inSide)
    {
        public override void Initialize() { }

        public override void Release() { }
    }

    private sealed class Brain(EnemyType inType, Nothing inMemory) : BrainBase<Nothing>(inMemory)
    {
        public override bool IsAlive => true;

        public override string ToString() => $"{inType} {GetID()}";
    }

    private abstract class Doing(ArcadeRival rival) : IBehavior
    {
        protected ArcadeRival Rival => rival;
        protected ArcadeGuest Guest => rival.Guest;
        protected ArcadePlayer Avatar => rival.Guest.Avatar!;

        public void OnCreate() { }

        public virtual void OnActivate() { }

        public void OnDeactivate() { }

        public void OnDestroy() { }

        public abstract void OnTick(float inBrainDeltaTime);

        protected void Face(Vector3 way) => Avatar.Yaw = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z));
    }

    private sealed class Fight(ArcadeRival rival) : Doing(rival)
    {
        private const float SecondsBetweenShots = 0.7f;
        private const float Spread = 0.35f;

        private float _mayShootAt;

        /// <summary>Nobody shoots in the moment in which they see somebody.</summary>
        public override void OnActivate() => _mayShootAt = Rival.Clock.Time + SecondsBetweenShots;

        public override void OnTick(float inBrainDeltaTime)
        {
            if (Rival.FindEnemy() is not { } enemy)
            {
                return;
            }

            var (random, way) = (Rival.Application.Random, enemy.Eyes - new Vector3(0, 0.5f, 0) - Avatar.Eyes);
            Face(way);
            Avatar.Walk = new(MathF.Sin(Rival.Clock.Time * 2), 0);
            if (Rival.Clock.Time < _mayShootAt)
            {
                return;
            }

            _mayShootAt = Rival.Clock.Time + SecondsBetweenShots;
            if (Avatar.AmmoInGun == 0)
            {
                Avatar.Reload();
                return;
            }

            var miss = new Vector3(random.Range(-Spread, Spread), random.Range(-Spread, Spread), 0);
            Guest.Shoot(way + Vector3.Transform(miss, Avatar.Transform.Rotation));
        }
    }

    private sealed class Work(ArcadeRival rival) : Doing(rival)
    {
        private const float Near = 0.3f;

        private readonly Stack<Vector3> _way = [];
        private Vector3 _goal;
        private Vector3 _place;
        private bool _isOnRound;

        public override void OnActivate() => _goal = default;

        public override void OnTick(float inBrainDeltaTime)
        {
            var place = Avatar.Transform.Position;
            var goal =
                Guest.Side == ArcadeSide.Enforcers ? (_isOnRound ? new(15, 0, 9) : new(23.5f, 0, 3.6f))
                : Avatar.State.IsCarryingBag ? Round.Van + Vector3.UnitX
                : new Vector3(27.5f, 0, 2.5f);
            if (goal != _goal || Vector3.Distance(place, _place) > 1)
            {
                // Whoever has fallen begins elsewhere.
                _goal = goal;
                ArcadePaths.Find(place, goal, _way);
            }

            _place = place;

            Avatar.IsUsing = _way.Count == 0;
            if (!_way.TryPeek(out var next))
            {
                Avatar.Walk = default;
                _isOnRound = !_isOnRound;
                if (Guest.Side == ArcadeSide.Heisters)
                {
                    Face((Avatar.State.IsCarryingBag ? Round.Van : Round.Safe) - place);
                }

                return;
            }

            var way = next - place;
            Face(way);
            Avatar.Walk = Vector2.UnitY;
            if (new Vector2(way.X, way.Z).Length() < Near)
            {
                _way.Pop();
            }
        }
    }

    private sealed class SeesEnemy(ArcadeRival rival) : DesireBase
    {
        public override void OnTick(float inBrainDeltaTime) => m_ActualDesirability = rival.FindEnemy() is null ? 0 : 2;
    }
}
