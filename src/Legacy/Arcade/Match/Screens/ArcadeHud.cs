using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Items;
using Legacy.Network;
using Legacy.Schema;
using Legacy.Settings;
using Legacy.Texts;

namespace Legacy.Arcade.Match;

/// <summary>What a player sees of themselves and of the round while they play it.</summary>
internal sealed class ArcadeHud : Component
{
    private const int Markers = 4;

    private static readonly Color Health = Color.Hex(0x50E888);
    private static readonly Color Armour = Color.Hex(0x48A8FF);
    private static readonly Color Warning = Color.Hex(0xFFD24A);
    private static readonly Shape Slot = new()
    {
        Corners = 6,
        Fill = Color.Hex(0x0C0A1C, 0.6f),
        BorderWidth = 1.5f,
        Border = Color.Hex(0x8A78D8, 0.7f),
    };

    private readonly List<Image> _markers = [];
    private readonly List<(Image Fill, Text Name)> _skills = [];
    private SceneObject _screen = null!;
    private SceneObject _plate = null!;
    private Image _health = null!;
    private Image _armour = null!;
    private Image _pain = null!;
    private Image _flash = null!;
    private Image _painFrom = null!;
    private Image _hit = null!;
    private Text _numbers = null!;
    private Text _weapon = null!;
    private Text _ammo = null!;
    private Text _clock = null!;
    private Text _news = null!;
    private Text _lesson = null!;
    private Text _offer = null!;
    private Text _line = null!;
    private (int News, int Health, int Armour, int Ammo, int Reserve, WeaponItem? Weapon) _shown = (
        -1,
        0,
        0,
        0,
        0,
        null
    );
    private (int Seconds, int Percent, int Bags, bool HasBag) _shownClock = (-1, 0, 0, false);
    private (string Lesson, int Seconds) _shownLesson = ("", -1);
    private (int Ping, int Server, bool IsBad) _shownLine = (-1, -1, false);
    private int _shownSkills = -1;

    public ArcadeEyes Eyes { get; set; } = null!;

    private ArcadeGuest? Guest => Eyes.Guest;

    protected override void Awake()
    {
        _screen = SceneObject.AddRect("Hud");
        var screen = _screen;
        _flash = Cover(screen, "Flash", null, Color.White);
        _pain = Cover(screen, "Pain", new Vignette { Start = 0.2f }, Color.Hex(0xE01020));
        _painFrom = ArcadeMenu
            .AddBox(screen, "PainFrom", Anchor.Center, new(120, 10), default, new Shape { Corners = 4 })
            .Get<Image>()!;
        _hit = ArcadeMenu.AddBox(screen, "Hit", Anchor.Center, new(26, 26), default, Ring(2.5f)).Get<Image>()!;
        ArcadeMenu.AddBox(screen, "Crosshair", Anchor.Center, new(5, 5), default, new Shape { Corners = 3 });
        for (var i = 0; i < Markers; i++)
        {
            _markers.Add(
                ArcadeMenu.AddBox(screen, "Marker", Anchor.Center, new(22, 22), default, Ring(3)).Get<Image>()!
            );
            _markers[i].Color = Color.Hex(0xFF4058);
        }

        _news = Words(screen, "News", Anchor.BottomLeft, new(620, 190), new(36, 128), 21);
        _health = Bar(screen, new(36, 84), Health);
        _armour = Bar(screen, new(36, 58), Armour);
        _numbers = Words(screen, "Numbers", Anchor.BottomLeft, new(200, 50), new(384, 56), 22);
        _weapon = Words(screen, "Weapon", Anchor.BottomRight, new(420, 30), new(-36, 112), 22);
        _ammo = Words(screen, "Ammo", Anchor.BottomRight, new(420, 62), new(-36, 50), 50);
        _clock = Words(screen, "Clock", Anchor.Top, new(700, 50), new(0, -20), 32);
        _plate = ArcadeMenu.AddBox(screen, "Lesson", Anchor.Top, new(1300, 46), new(0, -78), Slot);
        _lesson = ArcadeMenu.AddText(_plate, "", 25, Warning);
        _offer = Words(screen, "Offer", Anchor.Center, new(600, 40), new(0, -90), 24);
        _line = Words(screen, "Line", Anchor.TopRight, new(500, 30), new(-20, -16), 16);
        AddSkill(screen, ArcadeEyes.KeyOf(ActionControlType.SpecialAbility), new(-95, 44));
        AddSkill(screen, ArcadeEyes.KeyOf(ActionControlType.SpecialAbility2), new(95, 44));
    }

    protected override void LateUpdate()
    {
        _screen.IsActive = Guest?.Phase == MatchPhase.Playing;
        if (!_screen.IsActive || Guest?.Avatar is not { } avatar)
        {
            return;
        }

        ShowStatus(avatar);
        ShowRound(avatar);
        ShowSkills();
        ShowFeelings(avatar);
        ShowLine();
        ShowSense(avatar);
    }

    private static Shape Ring(float width) =>
        new()
        {
            Corners = 13,
            Fill = Color.Clear,
            BorderWidth = width,
            Border = Color.White,
        };

    private static Image Cover(SceneObject screen, string name, Sprite? sprite, Color color)
    {
        var cover = screen.AddRect(name).Add(new Image { Sprite = sprite, RaycastTarget = false });
        cover.Color = color.WithAlpha(0);
        return cover;
    }

    private static Text Words(SceneObject screen, string name, Vector2 anchor, Vector2 size, Vector2 offset, float font)
    {
        var text = ArcadeMenu.AddText(ArcadeMenu.AddBox(screen, name, anchor, size, offset, null), "", font);
        text.Alignment = anchor;
        text.HasTabularFigures = true;
        return text;
    }

    private static Image Bar(SceneObject screen, Vector2 offset, Color color)
    {
        var frame = ArcadeMenu.AddBox(screen, "Bar", Anchor.BottomLeft, new(330, 18), offset, Slot);
        var fill = frame.AddRect("Fill");
        fill.RectTransform.Fill(3);
        var image = fill.Add(new Image { Sprite = new Shape { Corners = 3 } });
        image.Color = color;
        return image;
    }

    private void AddSkill(SceneObject screen, string key, Vector2 offset)
    {
        var slot = ArcadeMenu.AddBox(screen, "Skill", Anchor.Bottom, new(180, 52), offset, Slot);
        var fill = slot.AddRect("Fill");
        fill.RectTransform.Fill(4);
        var image = fill.Add(new Image { Sprite = new Shape { Corners = 4 } });
        image.Color = Armour.WithAlpha(0.35f);
        ArcadeMenu.AddText(slot, "", 20, Warning, new Insets(8, 2, 150, 24)).Value = $"{key}";
        _skills.Add((image, ArcadeMenu.AddText(slot, "", 19, insets: new Insets(18, 4, 8, 4))));
    }

    private void ShowStatus(ArcadePlayer avatar)
    {
        var (state, guest) = (avatar.State, Guest!);
        var now = (
            guest.NewsCount,
            (int)MathF.Ceiling(state.HPNormalized * 100),
            state.SPActual + state.ESPActual,
            avatar.AmmoInGun,
            avatar.AmmoInInventory,
            avatar.Weapon
        );
        if (_shown == now)
        {
            return;
        }

        _shown = now;
        _news.Value = string.Join('\n', guest.News);
        _health.FillAmount = state.HPNormalized;
        _armour.FillAmount = (float)state.SPActual / Math.Max(1, state.SPMax);
        _numbers.Value = $"{_shown.Health}\n{_shown.Armour}";
        _weapon.Value = avatar.Weapon is { } weapon ? WeaponDefs.GetName(weapon.WeaponID) : "";
        _ammo.Value = $"{_shown.Ammo} / {_shown.Reserve}";
    }

    private void ShowRound(ArcadePlayer avatar)
    {
        var guest = Guest!;
        var clock = (guest.SecondsLeft, (int)(guest.Drilled * 100), guest.BagsInVan, avatar.State.IsCarryingBag);
        if (_shownClock != clock)
        {
            _shownClock = clock;
            _clock.Value =
                $"{clock.SecondsLeft / 60}:{clock.SecondsLeft % 60:00}   $ {clock.BagsInVan}/{Round.Bags}"
                + (clock.Item2 is > 0 and < 100 ? $"   {clock.Item2}%" : "")
                + (clock.IsCarryingBag ? "   + $" : "");
        }

        var isFallen = guest.ReturnsAt > Clock.Time;
        var lesson = (
            isFallen || guest.LessonUntil > Clock.Time ? guest.Lesson
            : Eyes.IsWatching ? TextBase.GetRaw("Arcade_WatchKey")
            : "",
            isFallen ? (int)MathF.Ceiling(guest.ReturnsAt - Clock.Time) : 0
        );
        if (_shownLesson != lesson)
        {
            _shownLesson = lesson;
            _lesson.Value = isFallen ? $"{_shownLesson.Lesson}   {_shownLesson.Seconds}" : _shownLesson.Lesson;
            _plate.IsActive = _lesson.Value.Length > 0;
            _plate.RectTransform.SetSize(Axis.Horizontal, _lesson.PreferredWidth + 50);
        }

        _offer.Value =
            Eyes.IsWatching ? ""
            : OfferAt(avatar) is { } key ? TextBase.GetRaw(key)
            : "";
    }

    /// <summary>What the E key would do here.</summary>
    private string? OfferAt(ArcadePlayer avatar)
    {
        const float Reach = 1.8f;
        if (avatar.State.IsDeath)
        {
            return null;
        }

        if (avatar.Side == ArcadeSide.Heisters)
        {
            if (avatar.State.IsCarryingBag)
            {
                return Vector3.Distance(avatar.Feet, Round.Van) < Reach ? "Arcade_VanKey" : null;
            }

            if (Vector3.Distance(avatar.Feet, Round.Safe) < Reach)
            {
                return Guest!.Drilled < 1 ? "Arcade_DrillKey" : "Arcade_BagKey";
            }
        }

        foreach (var entity in Session.Current.Entities)
        {
            if (Vector3.Distance(entity.SceneObject.Transform.Position, avatar.Feet) >= Reach)
            {
                continue;
            }

            switch (entity.State)
            {
                case IB_PickupWeaponState:
                    return "Arcade_TakeWeapon";
                case IB_PlayerState { IsDeath: true }
                    when entity.SceneObject.Require<ArcadePlayer>().Side == avatar.Side:
                    return "Arcade_HelpUp";
                case IB_SceneObject { State: 0 } when avatar.State.HPNormalized < 0.99f:
                    return "Arcade_SodaKey";
            }
        }

        return null;
    }

    private void ShowSkills()
    {
        var guest = Guest!;
        for (var place = 0; place < _skills.Count; place++)
        {
            _skills[place].Fill.FillAmount = guest.JammedUntil > Clock.Time ? 0 : guest.ReadinessOf(place);
        }

        if (_shownSkills != guest.Abilities.Count)
        {
            _shownSkills = guest.Abilities.Count;
            for (var place = 0; place < Math.Min(_skills.Count, _shownSkills); place++)
            {
                _skills[place].Name.Value = TextBase.GetRaw($"AbilityName_{guest.Abilities[place]}");
            }
        }
    }

    private void ShowFeelings(ArcadePlayer avatar)
    {
        var (guest, now) = (Guest!, Clock.Time);
        float Left(float until, float fade) => Scalars.Clamp01((until - now) / fade);
        _flash.Color = _flash.Color.WithAlpha(Left(guest.BlindUntil, 0.8f));
        var pain = Left(guest.HurtUntil, 0.8f);
        _pain.Color = _pain.Color.WithAlpha(Math.Max(0.55f * pain, avatar.State.HPNormalized < 0.25f ? 0.3f : 0));
        _painFrom.Color = Color.Hex(0xFF3040, pain);
        if (pain > 0)
        {
            // Seen from above: where it came from, beside where one looks.
            var from = float.RadiansToDegrees(MathF.Atan2(guest.HurtFrom.X, guest.HurtFrom.Z)) - avatar.Yaw;
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(from));
            _painFrom.RectTransform.AnchoredPosition = new Vector2(sine, cosine) * 170;
            _painFrom.RectTransform.LocalRotation = Quaternion.Euler(0, 0, -from);
        }

        _hit.Color = (guest.WasHeadHit ? Warning : Color.White).WithAlpha(Left(guest.HitUntil, 0.3f));
        _armour.Color = guest.ShreddedUntil > now ? Color.Hex(0xFF6040) : Armour;
        _health.Color =
            guest.IsProtected ? Warning
            : guest.AvengedUntil > now ? Color.Hex(0xC080FF)
            : Health;
    }

    private void ShowLine()
    {
        var guest = Guest!;
        var line = ((int)(guest.Latency * 1000), (int)MathF.Ceiling(guest.ServerFrames.Most), guest.IsLineBad);
        if (_shownLine != line)
        {
            _shownLine = line;
            _line.Value = line.IsLineBad ? TextBase.GetRaw("Arcade_BadLine") : $"{line.Item1} ms   {line.Item2} ms";
        }
    }

    /// <summary>Opponents near the source of a sense, also behind walls.</summary>
    private void ShowSense(ArcadePlayer avatar)
    {
        var (used, sense, camera) = (0, Guest!.Sense, Eyes.SceneObject.Require<Camera>());
        if (sense is { Around: { IsAttached: true } around } && sense.Until > Clock.Time)
        {
            var center = around.SceneObject.Transform.Position;
            foreach (var entity in Session.Current.Entities)
            {
                if (
                    used < Markers
                    && entity.SceneObject.Get<ArcadePlayer>() is { State.IsDeath: false } other
                    && other.Side != avatar.Side
                    && Vector3.Distance(other.Feet, center) < sense.Range
                    && camera.WorldToViewportPoint(other.Feet + Vector3.UnitY) is { Z: > 0 } place
                )
                {
                    _markers[used++].RectTransform.Pin(new(place.X, place.Y), new(22, 22));
                }
            }
        }

        for (var i = 0; i < Markers; i++)
        {
            _markers[i].Enabled = i < used;
        }
    }
}
