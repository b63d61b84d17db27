using System.Text;
using Engine.Content;
using Engine.Content.Packages;
using Engine.Content.Serialization;
using Engine.Scenes;

namespace Content.Baking;

/// <summary>A unit that has its place in a package, and is written only if that has changed.</summary>
internal sealed record PlacedUnit(EngineObject Root, Guid Id, string Digest, UnitLink[] Links)
{
    /// <summary>Of all that decides the bytes of a package.</summary>
    public static string DigestOf(IEnumerable<PlacedUnit> package)
    {
        var text = new StringBuilder(Encoding.ASCII.GetString(PackageWriter.Signature));
        foreach (var unit in package)
        {
            text.Append($"\n{unit.Id} {unit.Digest}");
            foreach (var (target, member) in unit.Links)
            {
                text.Append($" {target.Package}/{target.Id}/{member}");
            }
        }

        return ContentDigest.Of(Encoding.UTF8.GetBytes(text.ToString()));
    }

    /// <exception cref="ContentException">It is no longer what the digest was taken of.</exception>
    public StoredUnit Write(UnitWriter writer)
    {
        var bytes = writer.Write(Root);
        return ContentDigest.Of(bytes) == Digest
            ? new StoredUnit(Id, bytes, Links)
            : throw new ContentException($"'{Root}' was changed after it had been built; clone it first.");
    }
}
