using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>One preference. Only its value is stored; label, range and choices always come from the code.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class Setting<T>(T defaultValue) : ISetting, IComparable<IPolymorphicModel>
{
    protected Setting()
        : this(default!) { }

    [JsonProperty]
    public ReactiveProperty<T> Value { get; } = new(defaultValue);
    public LocalisationKey NameKey { get; init; }
    public bool NeedsTouchScreen { get; init; }
    public bool NeedsGyroscope { get; init; }
    public int Order { get; set; }
    public bool AlsoStoreInLocalPreferences { get; set; }

    public IObservable<ObservableUtils.ChangeEvent<object?>> GetChangeObservable() =>
        Value.GetChangeObservable<T, object?>();

    public int CompareTo(IPolymorphicModel? other) => Order.CompareTo(((ISetting)other!).Order);

    /// <summary>The nearest value that the setting accepts.</summary>
    public virtual T ValidateValue(T value) => value;

    public Type GetPolymorphicType() => GetType();
}
