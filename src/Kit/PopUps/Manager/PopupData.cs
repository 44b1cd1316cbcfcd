namespace Nimbara.UI.PopUps;

/// <summary>What a pop-up shows: a feature's controller, its model or a record.</summary>
public sealed class PopupData<T>(T data)
{
    public T Data { get; } = data;
}
