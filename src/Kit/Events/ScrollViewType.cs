namespace Drennic.Events;

/// <summary>The scroll views that can be told to show an item.</summary>
public enum ScrollViewType
{
    SHOP = 0,
    STORAGE = 1,
}
