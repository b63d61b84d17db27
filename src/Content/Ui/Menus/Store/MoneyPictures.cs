/*
 * Models money as small meshes and photographs them into sprites, once for each picture. Build
 * walks through the currencies and chooses between a drawn picture and the plain icon; Of runs the
 * drawing, sets the mesh on a tilted table and hands that to the shared Photograph.
 */
using Content.Geometry;
using Content.Props;
using Content.Rigs;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Utils;
using static Content.Characters.Surfaces;

namespace Content.Ui;

/// <summary>Money as it lies on a vault's table, for where it is shown large.</summary>
internal static class MoneyPictures
{
    /// <summary>
    /// Has to stay above All: static initialisers run from top to bottom, and Build already takes
    /// pictures with it.
    /// </summary>
    private static readonly Photograph Table = new(480, 360);

    public static GenericDictionary<CurrencyCode, Sprite> All { get; } = Build();

    /// <summary>A heap that grows narrower by one bar in each row.</summary>
    public static PictureSprite GoldBars(int rows) =>
        Of(
            nameof(GoldBars),
            mesh =>
            {
                var size = Valuables.BarSize;
                // For 3 rows this lays 3, 2 and 1 bars. The offset centres each row: the lowest
                // has its bars at -1, 0 and 1 widths, the next at -0.5 and 0.5.
                for (var row = 0; row < rows; row++)
                for (var bar = 0; bar < rows - row; bar++)
                    using (mesh.At(0, row * size.Y, (bar - (rows - row - 1) / 2f) * size.Z * 1.06f))
                        mesh.GoldBar(isShowpiece: true);
            }
        );

    private static GenericDictionary<CurrencyCode, Sprite> Build()
    {
        var pictures = new GenericDictionary<CurrencyCode, Sprite>();
        foreach (var (currency, icon) in Currencies.Icons)
        {
            // A currency without a drawing keeps its icon, so each one in Icons has an entry.
            pictures[currency] = currency switch
            {
                CurrencyCode.CA => Of("Banknotes", DrawNotes),
                CurrencyCode.GO => GoldBars(rows: 3),
                _ => icon,
            };
        }

        return pictures;
    }

    /// <summary>Bundles in paper bands, the uppermost askew.</summary>
    private static void DrawNotes(MeshBuilder mesh)
    {
        var size = Valuables.BundleSize;
        foreach (
            var (layer, turns) in (
                (float[][])
                    [
                        [0, 0, 0],
                        [0, 0, 0],
                        [0, 0],
                        [32],
                    ]
            ).Index()
        )
        foreach (var (index, turn) in turns.Index())
            using (mesh.At(0, layer * size.Y, (index - (turns.Length - 1) / 2f) * size.Z * 1.05f, yaw: turn))
            {
                // The thin layers differ in height by a millimetre or so to keep their faces from
                // falling into one plane: the body ends 0.001 below the bundle's height, the
                // printed face at it and the band 0.001 above.
                mesh.Use(Satin(0x4E9A5C)).Box(new(0, size.Y / 2, 0), size - new Vector3(0, 0.002f, 0));
                mesh.Use(Satin(0x9AD8A0)).Box(new(0, size.Y - 0.001f, 0), new(size.X * 0.88f, 0.002f, size.Z * 0.76f));
                mesh.Use(Satin(0xF2EAD2)).Box(new(0, size.Y / 2, 0), new(0.034f, size.Y + 0.002f, size.Z + 0.002f));
            }
    }

    /// <summary>From a little above and beside it.</summary>
    private static PictureSprite Of(string name, Action<MeshBuilder> draw)
    {
        var (table, mesh) = (new SceneObject("Table"), new MeshBuilder());
        draw(mesh);
        var money = table.AddChild(name).Add(new MeshRenderer { Mesh = mesh.Build(name).Mesh }).Transform;
        table.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(-24));
        money.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(28));
        return Table.Of(table);
    }
}
