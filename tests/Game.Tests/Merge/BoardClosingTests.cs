namespace Nimbara.Game.Tests.Merge;

public sealed class BoardClosingTests
{
    [Fact]
    public void TheBoardIsAsItWasLeftWhenTheWindowIsClosedInTheMiddleOfADrag()
    {
        var folder = Directory.CreateTempSubdirectory("nimbara-");
        string left;
        using (var first = new PlayedBoard(new HeadlessOptions { DataFolder = folder.FullName }))
        {
            first.Drag(first[2, 4], first[2, 5]);
            first.Drag(first[2, 5], first[3, 6]);
            first.Player.Press(PlayedBoard.PlaceOf(first[3, 6]));
            first.Player.MoveTo(new Vector2(300, 900));
            left = Describe(first);
            first.Player.Close();
        }

        using (var second = new PlayedBoard(new HeadlessOptions { DataFolder = folder.FullName }))
            Assert.Equal(left, Describe(second));
        folder.Delete(recursive: true);

        static string Describe(PlayedBoard board) =>
            string.Join(' ', board.Board.MergeGrid.Tiles.Cast<TileController>().Select(static tile => $"{tile.TileStatus} {tile.Item.Model}"));
    }
}
