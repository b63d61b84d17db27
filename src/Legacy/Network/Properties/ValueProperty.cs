/*
 * Leads unmanaged values through their slots. Save sets all slots, Read only the last, and Blend
 * then brings the first, which Load returns, towards it. Capture goes the other way, from the
 * animator parameter named like the property into the slots. Derived records supply ReadValue, and
 * those of the virtual methods at the end that blending or mirroring calls for.
 */
using Engine.Net;

namespace Legacy.Network;

/// <summary>A property whose value fits into its slot. The first slot is what is shown, the last the newest.</summary>
public abstract record ValueProperty<T>(string Name) : Property<T>(Name)
    where T : unmanaged
{
    internal override T Load(Span<Slot> slots) => slots[0].As<T>();

    /// <summary>
    /// Filling all slots keeps a later Blend from pulling the value back towards an older one.
    /// </summary>
    internal override void Save(Span<Slot> slots, T value)
    {
        foreach (ref var slot in slots)
        {
            slot.As<T>() = value;
        }
    }

    internal override void Read(ref BitReader reader, scoped Span<Slot> slots) =>
        slots[^1].As<T>() = Clamp(ReadValue(ref reader));

    internal override bool Capture(Span<Slot> slots, Entity entity)
    {
        if (!IsMirrored || entity.Animator is not { } animator)
        {
            return false;
        }

        // The old value is loaded before Save overwrites it, for the comparison below.
        var (old, value) = (Load(slots), Clamp(FromNumber(animator.GetFloat(Name))));
        Save(slots, value);
        return Differs(old, value);
    }

    internal override void Blend(Span<Slot> slots, Entity entity, float share)
    {
        if (Snap is { } snap)
        {
            var (shown, newest) = (slots[0].As<T>(), slots[1].As<T>());
            // With shown 2, newest 4, share 0.5 and snap 5, a linear Between gives 3; with snap 1
            // the distance of 2 is too far, and 4 is shown at once.
            slots[0].As<T>() = share >= 1 || Distance(shown, newest) > snap ? newest : Between(shown, newest, share);
        }

        if (IsMirrored)
        {
            entity.Animator?.SetFloat(Name, ToNumber(slots[0].As<T>()));
        }
    }

    private protected abstract T ReadValue(ref BitReader reader);

    private protected virtual float ToNumber(T value) => throw NotSupported();

    private protected virtual T FromNumber(float value) => throw NotSupported();

    private protected virtual float Distance(T from, T to) => throw NotSupported();

    private protected virtual T Between(T from, T to, float share) => throw NotSupported();

    private NotSupportedException NotSupported() =>
        new($"'{Name}' is a {typeof(T).Name}, which can be neither blended nor mirrored so.");
}
