using Backend.ClientModels;
using Engine.Reactive;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Purchases;

public sealed partial class PurchaseManager
{
    /// <summary>All stores, and the one whose page is open.</summary>
    public sealed class StoreViewModel
    {
        public ReactiveCollection<StoreModel> Stores { get; } = [];
        public ReactiveProperty<StoreModel?> ViewedStore { get; } = new();

        /// <summary>The store of that name, made if there is none.</summary>
        public StoreModel GetStoreModel(string name)
        {
            if (Stores.FirstOrDefault(store => store.Name == name) is not { } model)
            {
                Stores.Add(model = new(name));
            }

            return model;
        }
    }

    /// <summary>One store with what it sells.</summary>
    public sealed class StoreModel(string name) : IComparable<StoreModel>, IDisposable
    {
        private readonly ReactiveCollection<StoreInventoryInstance> _items = [];

        public string Name => name;
        public int Order { get; } = PlayFabStoreConfig.PlayFabStoreList.ToList().IndexOf(name);
        public bool Enabled { get; set; }
        public IReadOnlyReactiveCollection<StoreInventoryInstance> ItemsInStore => _items;

        /// <summary>The backend's listing.</summary>
        public List<StoreItem> StoreItems { get; internal set; } = [];

        public int CompareTo(StoreModel? other) => Order.CompareTo(other?.Order);

        /// <summary>A store is open as long as one of its entries is.</summary>
        /// <param name="entry">It may be about to join.</param>
        internal void CheckEnableStore(StoreInventoryInstance entry) =>
            Enabled = entry.Enabled.Value || _items.Any(each => each.Enabled.Value);

        internal void Add(StoreInventoryInstance entry) => _items.Add(entry);

        internal void Remove(StoreInventoryInstance entry)
        {
            _items.Remove(entry);
            entry.Dispose();
        }

        internal void Clear()
        {
            var leaving = _items.ToList();
            _items.Clear();
            leaving.ForEach(static entry => entry.Dispose());
        }

        public void Dispose() => Clear();
    }
}
