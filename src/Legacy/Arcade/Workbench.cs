/*
 * Fits out one rifle after another and shows the effect of each piece. The routine lays a bare
 * weapon on the bench with Lay, then adds the pieces with Fit; both end in OnLocalize, which reads
 * the numbers back from the weapon and shows the matching models. Lay has to come first, because
 * Fit and OnLocalize work on the weapon it sets.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Legacy.Items;
using Legacy.Texts;

namespace Legacy.Arcade;

/// <summary>Where a weapon is fitted out: each piece changes the numbers above the bench at once.</summary>
public sealed class Workbench : Component, ILocalized
{
    private const float SecondsForEachPiece = 1.5f;

    /// <summary>
    /// The order is shared with _fitted, which is paired with it by position, and it is also the
    /// order of fitting. A new piece needs its model at the same place there.
    /// </summary>
    private static readonly string[] Pieces =
    [
        "sight_reflex",
        "magazine_long",
        "barrel_heavy",
        "silencer",
        "stock_padded",
    ];

    [Serialized]
    internal Sign _name = null!;

    [Serialized]
    internal Sign _numbers = null!;

    [Serialized]
    internal SceneObject[] _fitted = [];

    /// <summary>
    /// The piece fitted last, whose description the sign shows. It is null for a bare weapon, and
    /// the sign then describes the weapon itself.
    /// </summary>
    private WeaponUpgradeDescription? _latest;

    public WeaponItem Weapon { get; private set; } = null!;

    [Corner(x: 25, z: 19.4f)]
    public static void WeaponBench(SceneObject corner)
    {
        corner.AddBox("Workbench", new(0, 0.45f, 0), new(2.4f, 0.9f, 0.8f), 0x6A4A30);
        corner.AddBox("WorkbenchBoard", new(0, 1.75f, 0.36f), new(2.4f, 1.2f, 0.06f), 0x30404A);
        corner.AddBox("Receiver", new(0, 1.12f, -0.15f), new(0.56f, 0.16f, 0.07f), 0x3A4048);
        SceneObject Piece(string name, Vector3 center, Vector3 size) =>
            corner.AddBox(name, center, size, 0x8A6A30).SceneObject;
        corner.Add(
            new Workbench
            {
                _name = corner.AddSign("", new(0, 2.2f, 0.32f), 0.1f, 0xFFD24A),
                _numbers = corner.AddSign("", new(0, 1.72f, 0.32f), 0.06f, 0xD0E8FF),
                _fitted =
                [
                    Piece("Sight", new(0.05f, 1.24f, -0.15f), new(0.16f, 0.07f, 0.06f)),
                    Piece("Magazine", new(-0.06f, 1, -0.15f), new(0.09f, 0.2f, 0.05f)),
                    Piece("Barrel", new(-0.6f, 1.15f, -0.15f), new(0.4f, 0.05f, 0.05f)),
                    Piece("Silencer", new(-0.92f, 1.15f, -0.15f), new(0.24f, 0.075f, 0.075f)),
                    Piece("Stock", new(0.46f, 1.1f, -0.15f), new(0.36f, 0.16f, 0.05f)),
                ],
            }
        );
    }

    /// <summary>Lays another weapon on the bench, bare.</summary>
    public void Lay(WeaponItem weapon)
    {
        (Weapon, _latest) = (weapon, null);
        OnLocalize();
    }

    /// <summary>
    /// The order counts: the upgrade is set, then the weapon's data is worked out again, and only
    /// then does the sign read it.
    /// </summary>
    public void Fit(string upgrade)
    {
        _latest = ItemFactory.Weapons.GetWeaponUpgradeDescription(upgrade);
        Weapon.SetUpgrade(upgrade);
        Weapon.RecalcData();
        OnLocalize();
    }

    public void OnLocalize()
    {
        _name.Text = WeaponDefs.GetName(Weapon.WeaponID);
        _numbers.Text =
            $"DAMAGE {Weapon.DamageMin:0} - {Weapon.DamageMax:0}\nROUNDS {Weapon.MagazineCapacity} + {Weapon.MaxAmmo}\n"
            + $"A MINUTE {Weapon.RoundsPerMinute:0}\nACCURACY {Weapon.AccuracyModifier * 100:0}%"
            + (Weapon.HasSilencer ? "\nSILENCED" : "")
            + $"\n{_latest?.LocalizedDescription ?? Weapon.Description!.LocalizedDescription}";
        foreach (var (piece, shown) in Pieces.Zip(_fitted))
        {
            // Asks the weapon what is in the piece's slot instead of trusting that Fit worked, so
            // a model shows only while exactly that piece is fitted.
            var slot = ItemFactory.Weapons.GetWeaponUpgradeDescription(piece)!.m_Slot;
            shown.IsActive = Weapon.GetWeaponUpgrade(slot)?.Guid == piece;
        }
    }

    protected override void Start() => StartRoutine(WorkOnOneAfterTheOther());

    private IEnumerable<Wait> WorkOnOneAfterTheOther()
    {
        var rifles = WeaponDefs.GetAllWeaponsBySlot(WeaponDefs.WeaponSlot.Big);
        // Goes round all rifles but the last two of the list, so it needs at least three. With
        // six, next runs 0, 1, 2, 3 and back to 0.
        for (var next = 0; ; next = (next + 1) % (rifles.Count - 2))
        {
            Lay(ItemFactory.Weapons.CreateWeapon(rifles[next], 1, null, "default"));
            foreach (var piece in Pieces)
            {
                yield return Wait.Seconds(SecondsForEachPiece);
                Fit(piece);
            }

            // The finished weapon stays for 3 seconds, which with five pieces at 1.5 seconds makes
            // 10.5 for each rifle.
            yield return Wait.Seconds(2 * SecondsForEachPiece);
        }
    }
}
