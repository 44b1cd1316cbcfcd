namespace Nimbara.UI.PopUps;

/// <summary>A pop-up that is open.</summary>
/// <param name="PopupDisplay">The pop-up's standard parts.</param>
/// <param name="PopupObject">Its root.</param>
/// <param name="ShowModal">What lies behind it is darkened.</param>
/// <param name="CloseOnTap">While it is on top, a tap beside it closes all.</param>
/// <param name="DestroyOnUnload">Closing destroys it rather than hides it.</param>
/// <param name="PopupID">The id to close it by. No two open pop-ups have the same.</param>
internal sealed record PopupDataStore(
    PopupDisplay PopupDisplay, Element PopupObject, bool ShowModal, bool CloseOnTap, bool DestroyOnUnload, string PopupID);
