using Engine.Content;
using Engine.Scenes;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Cover that one sees through, for as many shots as it stands.</summary>
internal sealed class GlassScreen : EntityListener<IB_GlassState>, IBreakable
{
    private const int ShotsToBreak = 7;

    [Serialized]
    internal SceneObject _pane = null!;

    private readonly Cracks _cracks = new();
    private int _shown;

    public void Hurt(Contestant source, float damage, Vector3 place)
    {
        if (_cracks.Places.Count < ShotsToBreak)
        {
            _cracks.Places.Add(Transform.InverseTransformPoint(place));

            // A token is compared as a whole, so that others hear only of a new one.
            State.State = new Cracks(_cracks.Places);
        }
    }

    protected override void LateUpdate()
    {
        if (State.State is not Cracks cracks || cracks.Places.Count == _shown)
        {
            return;
        }

        for (; _shown < cracks.Places.Count; _shown++)
        {
            var place = cracks.Places[_shown];
            _pane.AddBox(
                "Crack",
                place - _pane.Transform.LocalPosition,
                new(0.16f, 0.012f, 0.05f),
                0xF0FBFF,
                glow: 0.4f
            );
            _pane.AddBox(
                "Crack",
                place - _pane.Transform.LocalPosition,
                new(0.012f, 0.2f, 0.05f),
                0xF0FBFF,
                glow: 0.4f
            );
        }

        if (_shown >= ShotsToBreak)
        {
            _pane.IsActive = false;
            HitEffects.Instance?.Play(ArcadeSounds.Glass, Transform.Position + Vector3.UnitY);
        }
    }
}

/// <summary>Where a pane has been hit, as seen from its foot.</summary>
public sealed class Cracks : IToken
{
    private const int Most = 32;

    public Cracks() { }

    public Cracks(IEnumerable<Vector3> places) => Places.AddRange(places);

    public List<Vector3> Places { get; } = [];

    public void Write(BinaryWriter writer)
    {
        writer.Write((byte)Places.Count);
        foreach (var place in Places)
        {
            writer.Write(place.X);
            writer.Write(place.Y);
            writer.Write(place.Z);
        }
    }

    public void Read(BinaryReader reader)
    {
        for (var left = Math.Min(reader.ReadByte(), (byte)Most); left > 0; left--)
        {
            Places.Add(new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()));
        }
    }

    public override string ToString() => $"{Places.Count} cracks";
}
