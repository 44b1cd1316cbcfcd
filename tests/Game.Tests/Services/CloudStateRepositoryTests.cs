namespace Nimbara.Game.Tests.Services;

public sealed class CloudStateRepositoryTests
{
    /// <summary>The records are loaded one after another, and another device may save in between.</summary>
    [Fact]
    public void AGameIsLoadedAsAWholeWhateverIsPlayedElsewhereMeanwhile()
    {
        using var player = new HeadlessPlayer();
        var cloud = new LocalCloud();
        var (accounts, here, elsewhere) = (new Drennic.Cloud.AuthService(), new CloudStateRepository(), new CloudStateRepository());
        Scenes.Spawn(new SceneObject { Components = { accounts, here, elsewhere } });
        accounts.Initialize(cloud.Auth, []);
        var token = new IdentityToken("Harbour Account", new("Nell Harrow", "nell@harbour.example"), "");
        player.Wait(cloud.Auth.SignInAndRetrieveDataWithCredentialAsync(cloud.Auth.CreateCredential(token)));
        here.Initialize(cloud, CloudStateRepository.LoggingLevel.Never);
        elsewhere.Initialize(new LocalCloud(), CloudStateRepository.LoggingLevel.Never);

        PlayElsewhere("C001_M05");
        Assert.Equal("C001_M05", Load<V1.Story>().CurrentMissionId);
        PlayElsewhere("C001_M09");
        Assert.Equal("C001_M05", Load<V1.PlayerOptions>().PlayerName);

        T Load<T>() where T : class
        {
            var loading = here.LoadAsync<T>(typeof(T).Name);
            player.Wait(loading);
            return Assert.IsType<T>(loading.Result);
        }

        void PlayElsewhere(string mission)
        {
            player.Press(default);
            player.Release();
            player.Wait(elsewhere.SaveAllAsync(new Dictionary<string, object>
            {
                ["Story"] = new V1.Story { CurrentMissionId = mission },
                ["PlayerOptions"] = new V1.PlayerOptions { PlayerName = mission },
            }));
        }
    }
}
